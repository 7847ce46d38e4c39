// Mocks the native modules for the walk. Everything above them is real, including app/platform. The mocks of
// tools/jest/nativeModules.ts apply too.

// The preset's mock lacks the checks of the real scroll view, such as that for a list inside it.
jest.unmock('react-native/Libraries/Components/ScrollView/ScrollView');

jest.mock('react-native/Libraries/Network/RCTNetworking', () => ({
  __esModule: true,
  default: require('./network').networking,
}));
jest.mock('react-native/Libraries/AppState/AppState', () => ({
  __esModule: true,
  default: require('./appState').appState,
}));
jest.mock('expo-location', () => ({
  getBackgroundPermissionsAsync: async () => ({ granted: true }),
  getForegroundPermissionsAsync: async () => ({ granted: true }),
  async requestForegroundPermissionsAsync() {
    require('./appState').showSystemDialog();
    return { granted: true };
  },
  getLastKnownPositionAsync: async () => null,
  async getCurrentPositionAsync({ mayShowUserSettingsDialog = true } = {}) {
    // Only GPS is on here, so Android offers to turn on its location service, in a dialog over the app.
    if (mayShowUserSettingsDialog) require('./appState').showSystemDialog();
    return { coords: { latitude: 51.5, longitude: -0.1 } };
  },
}));
jest.mock('expo-apple-authentication', () => ({ addRevokeListener: () => ({ remove() {} }) }));
jest.mock('expo-application', () => ({
  getIosIdForVendorAsync: async () => 'this-phone',
  getAndroidId: () => 'this-phone',
  getInstallationTimeAsync: async () => new Date(0),
  getLastUpdateTimeAsync: async () => new Date(0),
  getInstallReferrerAsync: async () => '',
}));
jest.mock('react-native-maps', () => {
  const { MapView, Marker } = require('./nativeMap');
  return { __esModule: true, default: MapView, Marker };
});
jest.mock('expo/src/environment/ExpoGo', () => ({ isRunningInExpoGo: () => false }));
const manifest = {
  extra: {
    settings: {
      BUILD_APP_VERSION: '1.0.0',
      BUILD_REVISION_CODE: '1',
      GOOGLE_MAPS_KEY: 'any',
      IOS_GOOGLE_MAPS_KEY: 'any',
    },
  },
};
Object.assign((globalThis as unknown as { expo: { modules: object } }).expo.modules, {
  ExponentConstants: { manifest },
});
require('react-native-gesture-handler/jestSetup');
if (require('react-native').Platform.OS === 'ios') require('../../../app/testing/iphoneDialogs');

Object.assign(require('react-native').NativeModules.RNCSafeAreaContext, require('./window').safeAreaModule);

// The preset lacks the system's version, which is `osVersion` on iOS and `Version` on Android.
Object.assign(require('react-native').Platform.constants, { osVersion: '18.0', Version: 35 });

globalThis.XMLHttpRequest = jest.requireActual('react-native/Libraries/Network/XMLHttpRequest').default;

const iterators = Object.getPrototypeOf(Object.getPrototypeOf([].values()));

/** Features of Node.js that the phones' JavaScript engine lacks. */
const NOT_ON_PHONES: [object, string[]][] = [
  [Array.prototype, ['toSorted']],
  [Array, ['fromAsync']],
  [Object, ['groupBy']],
  [Map, ['groupBy']],
  [iterators, Object.getOwnPropertyNames(iterators)],
  [Intl, ['RelativeTimeFormat', 'PluralRules', 'ListFormat', 'DisplayNames', 'Segmenter', 'Locale']],
  [globalThis, ['crypto', 'Iterator', 'localStorage']],
];

for (const [owner, names] of NOT_ON_PHONES) {
  for (const name of names) Reflect.deleteProperty(owner, name);
}
