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

/** Android may mount the root component again in the same process. The store and its workflows stay. */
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
 * Lets an error outside the scenes end the app. The error is thrown again from a timer, because React Native passes errors of
 * timers to the crash reporter first, but render errors only to the phone. Nothing is rendered meanwhile: if an over-the-air
 * update fails before it has rendered anything, the phone returns to the previous version.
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

/** The root component. Its props are the launch options from the phone. */
export const Kindlewick = (properties: LaunchOptions) => (
  <FatalErrors>
    <Root {...properties} />
  </FatalErrors>
);
