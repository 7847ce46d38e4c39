import { Component, type ReactNode, useEffect, useState } from 'react';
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

/**
 * An error outside the scenes ends the app. React Native hands one that breaks a drawing to the phone alone, and one that a
 * timer throws to the crash reporter first. Nothing shows meanwhile: of a later script that ends before it has shown anything
 * the phone goes back to the former one.
 */
class FatalErrors extends Component<{ children: ReactNode }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch(error: unknown) {
    setTimeout(() => {
      throw error;
    });
  }

  override render() {
    return this.state.hasFailed ? null : this.props.children;
  }
}

function Root(properties: LaunchOptions) {
  const [appStore] = useState(() => start(properties));

  useEffect(() => {
    if (AppConfig.isIOS) fontsLoaded.then(() => splashScreen.hide(0.5));
    return scriptUpdate.start({
      onStatus: (status) => log(UPDATE_LINES[status]),
      onProgress: ({ receivedBytes, totalBytes }) =>
        log(`codePushDownloadDidProgress ${receivedBytes} of ${totalBytes} received.`),
    });
  }, []);

  return (
    <Provider store={appStore}>
      <App initialProps={properties} />
    </Provider>
  );
}

/** The root component; its properties are what the phone started the app with. */
export const Kindlewick = (properties: LaunchOptions) => (
  <FatalErrors>
    <Root {...properties} />
  </FatalErrors>
);
