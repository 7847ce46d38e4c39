import { useEffect, useState } from 'react';
import { Provider } from 'react-redux';
import { AppConfig, type LaunchOptions } from '../config/AppConfig';
import { scriptUpdate } from '../platform/scriptUpdate';
import type { ScriptUpdateStatus } from '../platform/scriptUpdate/types';
import { splashScreen } from '../platform/splashScreen';
import { App } from './App';
import { type AppStore, configureStore } from './configureStore';
import { fontsLoaded } from './fonts';
import { readLaunchOptions } from './launchOptions';
import { installMockClock } from './mockClock';

const { mock, mockDate, debugOutput } = AppConfig.environment;
if (mock && mockDate) installMockClock(mockDate);

/** Android may build the root anew within one process: the store and its workflows stay. */
let store: AppStore | undefined;

function start(properties: LaunchOptions): AppStore {
  AppConfig.launchOptions = readLaunchOptions(properties);
  store ??= configureStore();
  return store;
}

const UPDATE_LINES: { [status in ScriptUpdateStatus]?: string } = {
  checkingForUpdate: 'Checking for updates.',
  downloadingPackage: 'Downloading package.',
  installingUpdate: 'Installing update.',
  upToDate: 'Up-to-date.',
  updateInstalled: 'Update installed.',
};

function log(line: string | undefined) {
  if (debugOutput && line) console.log(line);
}

/** The root component; its properties are what the phone started the app with. */
export function Kindlewick(properties: LaunchOptions) {
  const [held] = useState(() => start(properties));

  useEffect(() => {
    if (AppConfig.isIOS) fontsLoaded.then(() => splashScreen.hide(0.5));
    return scriptUpdate.start({
      onStatus: (status) => log(UPDATE_LINES[status]),
      onProgress: ({ receivedBytes, totalBytes }) =>
        log(`codePushDownloadDidProgress ${receivedBytes} of ${totalBytes} received.`),
    });
  }, []);

  return (
    <Provider store={held}>
      <App initialProps={properties} />
    </Provider>
  );
}
