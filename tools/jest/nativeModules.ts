// Stand-ins for the native halves of libraries, for all tests that draw, those of a single scene too. What only the whole app
// reaches, or what must behave as a phone does, stands in tools/walk/phone/setup.ts.

jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('react-native-webview', () => {
  const { Component, createElement } = require('react');
  class WebView extends Component {
    injectJavaScript() {}
    render() {
      return createElement('WebView', this.props);
    }
  }
  return { WebView };
});
jest.mock('@react-native-community/netinfo', () =>
  require('@react-native-community/netinfo/jest/netinfo-mock'),
);
jest.mock('expo-notifications', () => ({
  addNotificationReceivedListener: () => ({ remove() {} }),
  addNotificationResponseReceivedListener: jest.fn(() => ({ remove() {} })),
  getLastNotificationResponse: jest.fn(() => null),
  clearLastNotificationResponse() {},
  dismissAllNotificationsAsync: async () => {},
}));
jest.mock('expo-secure-store', () => {
  const held = new Map<string, string>();
  return {
    getItemAsync: async (key: string) => held.get(key) ?? null,
    setItemAsync: async (key: string, text: string) => void held.set(key, text),
  };
});
jest.mock('@preeternal/react-native-cookie-manager', () => ({
  __esModule: true,
  default: { get: async () => ({}), clearAllStores: async () => true, clearByName: async () => true },
}));

// A phone without bars of its own.
const { Dimensions, NativeModules } = require('react-native');
Object.assign(NativeModules.RNCSafeAreaContext, {
  getConstants: () => ({
    initialWindowMetrics: {
      frame: { x: 0, y: 0, ...Dimensions.get('window') },
      insets: { top: 0, bottom: 0, left: 0, right: 0 },
    },
  }),
});

// Nothing is laid out under Jest: a list is then 900 points high and each of its rows 100.
require('@shopify/flash-list/jestSetup');
