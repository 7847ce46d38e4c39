import { readFileSync } from 'node:fs';
import { parseEnv } from 'node:util';
import { buildSettingFormats, readBuildSettings, toolSettings, unknownSettings } from './keys';
import { withMarketplaceDefaults } from './marketplaceDefaults';

test('.env.example lists exactly the settings that the app and the tools read, all of them empty', () => {
  const example = parseEnv(readFileSync('.env.example', 'utf8'));
  expect(Object.keys(example).sort()).toEqual([...toolSettings, ...Object.keys(buildSettingFormats)].sort());
  expect(readBuildSettings(example)).toEqual({});
});

test('finds names that nothing reads', () => {
  expect(unknownSettings(['PORT', 'ENVIROMENT', 'WEBSITE_URL'])).toEqual(['ENVIROMENT']);
});

test.each([
  ['API_SITE_URL', 'www.example.com'],
  ['WEBSITE_URL', 'https://www.example.com'],
  ['MOCK_DATE', 'someday'],
  ['PLATFORM_OS', 'windows'],
  ['ENVIRONMENT', 'prodution'],
  ['BUILD_REVISION_CODE', '1.0.1'],
])('the error for a malformed %s contains its name, but not its value', (key, text) => {
  expect(() => readBuildSettings({ [key]: text })).toThrow(
    expect.objectContaining({ message: expect.stringContaining(key) }),
  );
  expect(() => readBuildSettings({ [key]: text })).not.toThrow(text);
});

test('without marketplace settings, the host that served the bundle is the marketplace', () => {
  expect(withMarketplaceDefaults({ API_KEY: 'k' }, 'http://192.168.0.7:8080/index.bundle?dev=true')).toEqual({
    API_KEY: 'k',
    WEBSITE_URL: '192.168.0.7:8080',
    API_SITE_URL: 'http://192.168.0.7:8080',
    CLOUDINARY_URL: 'http://192.168.0.7:8080/image/upload/',
    COOKIE_SITE_URL: 'http://192.168.0.7:8080',
    FACEBOOK_GRAPH_URL: 'http://192.168.0.7:8080/social-graph/me',
    SUPPORT_URL: 'http://192.168.0.7:8080',
    COMMUNITY_FORUM_URL: 'http://192.168.0.7:8080/community/',
    DELETE_ACCOUNT_AND_DATA_FORM_URL: 'http://192.168.0.7:8080/delete-account/',
    LINKEDIN_URL: 'http://192.168.0.7:8080',
    AIRBNB_URL: 'http://192.168.0.7:8080',
  });
  const named = { WEBSITE_URL: 'www.example.com' };
  expect(withMarketplaceDefaults(named, 'http://192.168.0.7:8080/')).toBe(named);
  expect(withMarketplaceDefaults({}, 'file:///main.jsbundle')).toEqual({});
});
