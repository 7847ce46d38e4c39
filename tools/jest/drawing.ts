jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

/** Dialogs of one test must not wait for those of the test before to fade out. */
jest.mock('../../app/widgets/Dialog/useTurn', () => ({ useTurn: (visible: boolean) => visible }));

// What `showScene` needs of a phone: every scene is imported, and the workflows may run against a sandbox.

/** React Native's own build would send through a native module. */
jest.mock('axios', () => jest.requireActual('../../node_modules/axios/dist/node/axios.cjs'));
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));
jest.mock('@react-native-community/netinfo', () =>
  require('@react-native-community/netinfo/jest/netinfo-mock'),
);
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

// Nothing is laid out under Jest: a list is then 900 points high and each of its rows 100.
require('@shopify/flash-list/jestSetup');
