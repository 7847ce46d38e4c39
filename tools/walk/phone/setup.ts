// A phone for the walk: everything above the native modules is the real thing, the bodies in app/platform included.
// tools/jest/nativeModules.ts has run before; what it gives needs no second stand-in here.

// The preset's stand-in skips its checks: for a list inside a scroll view, and for its own styles.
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
    require('./appState').cover();
    return { granted: true };
  },
  async getCurrentPositionAsync({ mayShowUserSettingsDialog = true } = {}) {
    // This phone asks satellites alone, which Android offers to change.
    if (mayShowUserSettingsDialog) require('./appState').cover();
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
  extra: { settings: { BUILD_APP_VERSION: '1.0.0', BUILD_REVISION_CODE: '1', GOOGLE_MAPS_KEY: 'any' } },
};
Object.assign((globalThis as unknown as { expo: { modules: object } }).expo.modules, {
  ExponentConstants: { manifest },
});
require('react-native-gesture-handler/jestSetup');
if (require('react-native').Platform.OS === 'ios') require('../../../app/testing/iphoneDialogs');

Object.assign(require('react-native').NativeModules.RNCSafeAreaContext, require('./window').safeAreaModule);

// The preset leaves out the version, which each make of phone has under a name of its own.
Object.assign(require('react-native').Platform.constants, { osVersion: '18.0', Version: 35 });

globalThis.XMLHttpRequest = jest.requireActual('react-native/Libraries/Network/XMLHttpRequest').default;

const iterators = Object.getPrototypeOf(Object.getPrototypeOf([].values()));

/** Node.js has these; the phones' engine doesn't. */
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
