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
  isIPhoneX: isIPhone && (height === 812 || width === 812),
  /** Also very short. What only lacks width asks `isNarrow`. */
  isIPhone5: isIPhone && width === 320,
  /** The smallest phones of either make. */
  isNarrow: width < 360,
  platformVersion: device.osVersion,
  platformOS: device.os,
  isDev: true,
  api,
  /** Stored records lie under these names on members' phones: changing one forgets what they hold. */
  persistStore: { prefix: 'persist:', key: 'kwk', version: 1, timeout: null, debounce: 2000 },
  appName: 'Kindlewick',
  membershipType,
  /** Which membership types act as owner, as sitter and as both. */
  membershipTypes: {
    owner: [membershipType.owner, membershipType.combined],
    sitter: [membershipType.sitter, membershipType.combined],
    combined: [membershipType.combined],
  },
  membershipTypesShort: { homeowner: 'ho', housesitter: 'hs', combined: 'co' },
  defaultLocale: 'en-GB',
  /** How long a toast stays fully shown, in ms. */
  toastTimeout: 2500,
  /** Seconds since the last online session check for which an offline one is accepted: 14 days. */
  maxOfflineTimeThreshold: 1209600,
  /** Seconds offline after which the dashboard reloads when the connection returns. */
  offlineContentRefreshTimeThreshold: 30,
  version: buildSetting('BUILD_APP_VERSION'),
  revision: buildSetting('BUILD_REVISION_CODE'),
  /** Any text marks a build for automated runs. */
  isDetoxBuild: buildSetting('IS_DETOX_BUILD'),
  facebookAppId: buildSetting('FACEBOOK_APP_ID'),
  window: { width, height },
  loadMoreThreshold: height * 1.5,
  maxNotificationAgeAutoModals: 5,
  env,
  environment,
  /** Here the account settings show their debug section to every member. */
  debugEnvironments: ['staging', 'hotfix'],
};

/** The properties with which the platform started the app. */
export interface LaunchOptions {
  /** Push notification that launched the app. */
  payload?: Record<string, unknown> | null;
  /** Keys of a marketing push. */
  customKeys?: Record<string, unknown> | null;
  state?: unknown;
  /** The launch notification as the start hands it on. */
  data?: Record<string, unknown>;
  /** A deep link that waits to be opened. */
  linkingUrl?: string | null;
  [property: string]: unknown;
}

interface Subscription {
  remove(): void;
}

/** Written by the shell and the workflows during a run; never kept over a restart. */
interface RuntimeState {
  launchOptions: LaunchOptions | null;
  locationAllowed: boolean;
  didCheckForPermissions: boolean;
  /** Keeps the bottom navigation as it is through the next change of screen. */
  skipNavigationChange: boolean;
  /** When a staff member began to act as a customer. */
  customerAuthenticationTime: number | null;
  upgradeNeeded: boolean;
  /** The flow that follows the upgrade scene. */
  nextFlow?: string | null;
  forcePartialUpgradeScene?: boolean;
  storePersistor?: Persistor;
  androidNotificationClickedListener?: Subscription;
  androidNotificationReceivedListener?: Subscription;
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
