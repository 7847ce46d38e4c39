/*
 * Turns build settings into the name of an environment and one complete set of values for it. The
 * values are laid over each other in three layers: the common ones, the row of the chosen
 * environment, and single build settings that override both. The table is built from the settings
 * on each call, and nothing is kept between calls.
 */
import type { BuildSettingKey, EnvironmentName } from '../platform/buildSettings/keys';
import type { ReadBuildSetting } from '../platform/buildSettings/types';

export interface Environment {
  /** The app runs on a mock clock that starts at `mockDate`. */
  mock: boolean;
  mockDate?: string;
  debugOutput: boolean;
  apiDebugOutput: boolean;
  analyticsDebugOutput: boolean;
  /** The header for the session token. Sites behind basic auth need "Authorization" for themselves. */
  jwtHeaderName: string;
  customHeaders?: Readonly<Record<string, string>>;
  /**
   * Comes only from the `API_KEY` setting, as no row of the table has one.
   */
  apiKey?: string;
  marketingCloudUserPrefix?: string;
  facebookGraphUrl: string;
  useCloudinary: boolean;
  cloudinaryUrl: string;
  /** Not read by the app. */
  mapTiles: string;
  supportUrl: string;
  storePrefixPath: readonly string[];
  siteUrl: string;
  /** Not read by the app. */
  socketUrl: string;
}

const mapTilesStyle = 'https://tiles.kindlewick.example/style.json';

function environmentTable(setting: ReadBuildSetting) {
  const website = setting('WEBSITE_URL');

  // Has to hold every required field, since the rows are partial and an unknown name gets nothing
  // else.
  const common: Environment = {
    mock: false,
    debugOutput: true,
    apiDebugOutput: true,
    analyticsDebugOutput: true,
    jwtHeaderName: 'Authorization',
    facebookGraphUrl: setting('FACEBOOK_GRAPH_URL') || 'https://graph.facebook.com/v6.0/me',
    useCloudinary: true,
    cloudinaryUrl: 'https://images-dev.kindlewick.example/image/upload/',
    mapTiles: `${mapTilesStyle}?key=`,
    supportUrl: setting('SUPPORT_URL') || 'https://support.kindlewick.example',
    storePrefixPath: ['api'],
    siteUrl: `https://${website}`,
    socketUrl: `wss://${website}/ws/connection/websocket`,
  };

  // Leaves out `analyticsDebugOutput`, which therefore stays true here, unlike on the public
  // sites.
  const siteWithBasicAuth: Partial<Environment> = {
    debugOutput: false,
    apiDebugOutput: false,
    jwtHeaderName: 'Authorization-X',
    customHeaders: { Authorization: setting('BASIC_API_AUTH') },
    marketingCloudUserPrefix: 'S',
  };

  const publicSite: Partial<Environment> = {
    debugOutput: false,
    apiDebugOutput: false,
    analyticsDebugOutput: false,
    marketingCloudUserPrefix: 'P',
    cloudinaryUrl: 'https://images.kindlewick.example/image/upload/',
  };

  // The wide key type allows a lookup by any text, while `satisfies` still demands a row for each
  // known name.
  const environments: Readonly<Record<string, Partial<Environment>>> = {
    dev: siteWithBasicAuth,
    staging: siteWithBasicAuth,
    hotfix: siteWithBasicAuth,
    beta: publicSite,
    production: publicSite,
    mock: { mock: true, siteUrl: `http://${website}`, mockDate: setting('MOCK_DATE') },
  } satisfies Record<EnvironmentName, unknown>;
  return { common, environments };
}

/** Build settings that override a value of the chosen environment. */
const overrides: readonly [BuildSettingKey, (text: string) => Partial<Environment>][] = [
  ['MAP_TILES_KEY', (key) => ({ mapTiles: `${mapTilesStyle}?key=${key}` })],
  ['API_KEY', (apiKey) => ({ apiKey })],
  ['API_SITE_URL', (siteUrl) => ({ siteUrl })],
  ['API_SOCKET_URL', (socketUrl) => ({ socketUrl })],
  ['CLOUDINARY_URL', (cloudinaryUrl) => ({ cloudinaryUrl })],
  ['MC_USER_PREFIX', (marketingCloudUserPrefix) => ({ marketingCloudUserPrefix })],
  ['DEBUG_API', (text) => ({ apiDebugOutput: text === '1' })],
];

/** Returns the common values if the environment's name is unknown. */
export function chooseEnvironment(setting: ReadBuildSetting): { env: string; environment: Environment } {
  // An empty setting counts as missing, so the next one decides.
  const env = setting('ENVIRONMENT') || setting('SOURCE_ENVIRONMENT') || 'staging';
  const { common, environments } = environmentTable(setting);
  // An unset or empty setting yields a falsy entry, which `Object.assign` skips. The text "0" is
  // truthy, so `DEBUG_API` can also switch the output off.
  const overriding = overrides.map(([key, value]) => setting(key) && value(setting(key)));
  // Later layers win, field by field and not deeply: a row's `customHeaders` would replace common
  // ones whole. An unknown name gives undefined, which is skipped too.
  return { env, environment: Object.assign({}, common, environments[env], ...overriding) };
}
