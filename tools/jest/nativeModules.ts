// Mocks native modules for all tests that render. Modules that only the whole app uses, or that must behave as on a phone,
// have their mocks in tools/walk/phone/setup.ts.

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
  const stored = new Map<string, string>();
  return {
    getItemAsync: async (key: string) => stored.get(key) ?? null,
    setItemAsync: async (key: string, text: string) => void stored.set(key, text),
    deleteItemAsync: async (key: string) => void stored.delete(key),
  };
});
jest.mock('@preeternal/react-native-cookie-manager', () => ({
  __esModule: true,
  default: { get: async () => ({}), clearAllStores: async () => true, clearByName: async () => true },
}));

// A phone without system bars.
const { Dimensions, NativeModules } = require('react-native');
Object.assign(NativeModules.RNCSafeAreaContext, {
  getConstants: () => ({
    initialWindowMetrics: {
      frame: { x: 0, y: 0, ...Dimensions.get('window') },
      insets: { top: 0, bottom: 0, left: 0, right: 0 },
    },
  }),
});

// Jest has no layout. This makes each list 900 points high, and each row 100.
require('@shopify/flash-list/jestSetup');
