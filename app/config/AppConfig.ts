import type { Persistor } from 'redux-persist';
import { buildSetting } from '../platform/buildSettings';
import { device } from '../platform/device';
import { ApiConfig, type ApiSettings } from './ApiConfig';
import { cache } from './cache';
import { chooseEnvironment } from './environments';

const { env, environment } = chooseEnvironment(buildSetting);

const api: ApiSettings = {
  ...ApiConfig,
  siteUrl: environment.siteUrl,
  apiKey: environment.apiKey ?? ApiConfig.apiKey,
  jwtHeaderName: environment.jwtHeaderName,
  customHeaders: environment.customHeaders ?? ApiConfig.customHeaders,
  apiDebugOutput: environment.apiDebugOutput,
  storePrefixPath: environment.storePrefixPath,
  cache,
  apiVersion: '2021-10-26',
};
Object.assign(ApiConfig, api);

const isIOS = device.os === 'ios';
const isIPhone = isIOS && !device.isTablet;
const { width, height } = device.window;

const membershipType = { owner: 'homeowner', sitter: 'housesitter', combined: 'combined' } as const;

const constants = {
  /** The client id of Sign in with Apple is the app's own identifier. */
  appleClientId: buildSetting('APP_BUNDLE_ID'),
  isIOS,
  isAndroid: !isIOS,
  /** Not read by the app. */
  isIPhoneX: isIPhone && (height === 812 || width === 812),
  /** The narrowest iPhones, which are also very short. If only the width matters, use `isNarrow`. */
  isIPhone5: isIPhone && width === 320,
  /** The smallest iPhones and Android phones. */
  isNarrow: width < 360,
  platformVersion: device.osVersion,
  platformOS: device.os,
  /** Always true, also in release builds. Not read by the app. */
  isDev: true,
  /** Not read by the app, which uses `ApiConfig`. */
  api,
  /** The names under which the store is persisted. Changing one loses everything that is stored on members' phones. */
  persistStore: { prefix: 'persist:', key: 'kwk', version: 1, timeout: null, debounce: 2000 },
  /** Not read by the app. */
  appName: 'Kindlewick',
  /** Not read by the app. */
  membershipType,
  /** The membership types that act as owner, as sitter and as both. */
  membershipTypes: {
    owner: [membershipType.owner, membershipType.combined],
    sitter: [membershipType.sitter, membershipType.combined],
    combined: [membershipType.combined],
  },
  membershipTypesShort: { homeowner: 'ho', housesitter: 'hs', combined: 'co' },
  defaultLocale: 'en-GB',
  /** How long a toast stays fully shown, in ms. */
  toastTimeout: 2500,
  /** Members may start the app offline for this long after their session was last checked online. In seconds: 14 days. */
  maxOfflineTimeThreshold: 1209600,
  /** In seconds. After a longer time in the background or offline, everything that was loaded before is out of date. */
  offlineContentRefreshTimeThreshold: 30,
  version: buildSetting('BUILD_APP_VERSION'),
  revision: buildSetting('BUILD_REVISION_CODE'),
  /** Not empty in builds for automated tests. */
  isDetoxBuild: buildSetting('IS_DETOX_BUILD'),
  /** Not read by the app. */
  facebookAppId: buildSetting('FACEBOOK_APP_ID'),
  window: { width, height },
  /** Not read by the app. */
  loadMoreThreshold: height * 1.5,
  /** Not read by the app. */
  maxNotificationAgeAutoModals: 5,
  env,
  environment,
  /** In these environments every member sees the debug section of the account settings. */
  debugEnvironments: ['staging', 'hotfix'],
};

/** The properties with which the platform started the app. */
export interface LaunchOptions {
  /** Push notification that launched the app. */
  payload?: Record<string, unknown> | null;
  /** Keys of a marketing push. */
  customKeys?: Record<string, unknown> | null;
  state?: unknown;
  /** The payload of the `init` action. */
  data?: Record<string, unknown>;
  /** A deep link that waits to be opened. */
  linkingUrl?: string | null;
  [property: string]: unknown;
}

interface Subscription {
  remove(): void;
}

/** Changed by the shell and the workflows while the app runs. Not persisted. */
interface RuntimeState {
  launchOptions: LaunchOptions | null;
  /** Not used by the app. */
  locationAllowed: boolean;
  didCheckForPermissions: boolean;
  /** If true, the bottom bar stays as it is when the next scene opens. Nothing in the app sets this to true. */
  skipNavigationChange: boolean;
  /** When a staff member began to act as a customer, in ms. */
  customerAuthenticationTime: number | null;
  /** Nothing in the app sets this to true. A logout copies it to `forcePartialUpgradeScene`. */
  upgradeNeeded: boolean;
  /** The flow that starts after the upgrade scene. */
  nextFlow?: string | null;
  /** If true, the upgrade scene opens before the flow for partial members. */
  forcePartialUpgradeScene?: boolean;
  storePersistor?: Persistor;
  androidNotificationClickedListener?: Subscription;
  androidNotificationReceivedListener?: Subscription;
  /** Not used by the app. */
  locationWatchId?: number;
}

const initialState: RuntimeState = {
  launchOptions: null,
  locationAllowed: false,
  didCheckForPermissions: false,
  skipNavigationChange: false,
  customerAuthenticationTime: null,
  upgradeNeeded: false,
  nextFlow: null,
};

export const AppConfig: Readonly<typeof constants> & RuntimeState = { ...constants, ...initialState };
