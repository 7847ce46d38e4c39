/*
 * Checks how build settings reach `AppConfig` and the shared `ApiConfig`. Both take their values
 * once, at import, so `load` imports them afresh for each set of settings. The cases cover the
 * default environment, overriding settings and a name without a row in the table.
 */
import type { BuildSettings } from '../platform/buildSettings/keys';

/** Loads the configuration as in a build with these settings. */
function load(buildSettings: BuildSettings) {
  // Must precede the imports, which read the settings at once. The whole object is replaced, so
  // nothing from an earlier `load` remains.
  Object.assign(globalThis, { buildSettings: { WEBSITE_URL: 'www.site.test', ...buildSettings } });
  let loaded!: typeof import('./AppConfig') & typeof import('./ApiConfig');
  jest.isolateModules(() => {
    // Both come from one isolated registry, so this `ApiConfig` is the very object that
    // `AppConfig` has overwritten.
    loaded = { ...require('./AppConfig'), ...require('./ApiConfig') };
  });
  return loaded;
}

it('uses staging by default, where basic auth takes the Authorization header', () => {
  const { AppConfig, ApiConfig } = load({ BASIC_API_AUTH: 'Basic abc' });
  expect(AppConfig.env).toBe('staging');
  expect(AppConfig.environment).toMatchObject({
    debugOutput: false,
    apiDebugOutput: false,
    analyticsDebugOutput: true,
    siteUrl: 'https://www.site.test',
  });
  expect(ApiConfig).toMatchObject({
    jwtHeaderName: 'Authorization-X',
    customHeaders: { Authorization: 'Basic abc' },
    apiVersion: '2021-10-26',
    apiKey: null,
    actionsPrefix: '@KWK_API',
    storePrefixPath: ['api'],
  });
  expect(ApiConfig.cache.SEARCH_LISTING).toEqual({ seconds: 15 });
  expect(AppConfig.api).toEqual(ApiConfig);
});

it('lets build settings override the values of the environment', () => {
  const { AppConfig, ApiConfig } = load({
    SOURCE_ENVIRONMENT: 'production',
    API_SITE_URL: 'http://localhost:1',
    API_KEY: 'key',
    DEBUG_API: '1',
    MAP_TILES_KEY: 'tiles',
  });
  expect(AppConfig.env).toBe('production');
  expect(ApiConfig).toMatchObject({
    siteUrl: 'http://localhost:1',
    apiKey: 'key',
    apiDebugOutput: true,
    jwtHeaderName: 'Authorization',
    customHeaders: {},
  });
  // `API_SITE_URL` changes only `siteUrl`; the socket address still follows `WEBSITE_URL`.
  expect(AppConfig.environment.socketUrl).toBe('wss://www.site.test/ws/connection/websocket');
  expect(AppConfig.environment.mapTiles).toMatch(/\?key=tiles$/);
});

it('uses the common values for an unknown environment', () => {
  const { AppConfig } = load({ ENVIRONMENT: 'elsewhere' });
  expect(AppConfig.env).toBe('elsewhere');
  expect(AppConfig.environment).toMatchObject({ apiDebugOutput: true, jwtHeaderName: 'Authorization' });
  // The `mock` row leaves `apiDebugOutput` at the common true, so the false can only come from
  // `DEBUG_API`.
  expect(load({ ENVIRONMENT: 'mock', DEBUG_API: '0' }).ApiConfig.apiDebugOutput).toBe(false);
});
