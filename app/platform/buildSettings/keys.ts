/** Every build setting with the format of its value. `.env.example` explains what each is for. */
export const buildSettingFormats = {
  ENVIRONMENT: 'environment',
  SOURCE_ENVIRONMENT: 'environment',
  PLATFORM_OS: 'platform',
  BUILD_APP_VERSION: 'text',
  BUILD_REVISION_CODE: 'number',
  IS_DETOX_BUILD: 'text',
  MOCK_DATE: 'date',
  DEBUG_API: 'text',

  WEBSITE_URL: 'host',
  API_SITE_URL: 'address',
  API_SOCKET_URL: 'address',
  API_KEY: 'text',
  BASIC_API_AUTH: 'text',
  CLOUDINARY_URL: 'address',
  MAP_TILES_KEY: 'text',
  GOOGLE_MAPS_KEY: 'text',
  IOS_GOOGLE_MAPS_KEY: 'text',
  COOKIE_SITE_URL: 'address',
  SUPPORT_URL: 'address',
  COMMUNITY_FORUM_URL: 'address',
  DELETE_ACCOUNT_AND_DATA_FORM_URL: 'address',
  LINKEDIN_URL: 'address',
  AIRBNB_URL: 'address',
  SUPPORT_PHONES: 'text',
  VET_PHONES: 'text',
  IOS_FEEDBACK_MAILBOX: 'mailbox',
  ANDROID_FEEDBACK_MAILBOX: 'mailbox',
  APP_STORE_URL: 'address',
  GOOGLE_PLAY_URL: 'address',

  APP_BUNDLE_ID: 'text',
  FACEBOOK_APP_ID: 'text',
  FACEBOOK_CLIENT_TOKEN: 'text',
  FACEBOOK_GRAPH_URL: 'address',
  GOOGLE_CLIENT_ID: 'text',
  IOS_GOOGLE_CLIENT_ID: 'text',
  MC_USER_PREFIX: 'text',
  SEGMENT_IO_KEY: 'text',
  OPTIMIZELY_SDK_KEY: 'text',
  SENTRY_DSN: 'address',
  SCRIPT_UPDATES_URL: 'address',
  SCRIPT_UPDATES_CERTIFICATE: 'text',
} as const satisfies Record<string, SettingFormat>;

type SettingFormat = 'text' | 'number' | 'address' | 'host' | 'mailbox' | 'date' | 'platform' | 'environment';

/** The names are checked, because an app built with a misspelt one would write debug output on members' phones. */
const ENVIRONMENTS = ['dev', 'staging', 'hotfix', 'beta', 'production', 'mock'] as const;
export type EnvironmentName = (typeof ENVIRONMENTS)[number];

export type BuildSettingKey = keyof typeof buildSettingFormats;
export type BuildSettings = Partial<Record<BuildSettingKey, string>>;

const formats: Record<SettingFormat, { description: string; isValid: (text: string) => boolean }> = {
  text: { description: 'a text', isValid: () => true },
  number: { description: 'a whole number such as 12', isValid: (text) => /^[1-9]\d*$/.test(text) },
  address: {
    description: 'a whole address such as https://example.com',
    isValid: (text) => /^(https?|wss?):\/\/[^\s/]+/.test(text) && URL.canParse(text),
  },
  host: {
    description: 'a host without "https://" and path, such as www.example.com',
    isValid: (text) => /^[^\s/:]+(:\d+)?$/.test(text),
  },
  mailbox: {
    description: 'an e-mail address such as help@example.com',
    isValid: (text) => /^[^\s@:]+@[^\s@]+$/.test(text),
  },
  date: { description: 'a date such as 2024-05-31', isValid: (text) => !Number.isNaN(Date.parse(text)) },
  platform: { description: '"ios" or "android"', isValid: (text) => text === 'ios' || text === 'android' },
  environment: {
    description: `one of ${ENVIRONMENTS.join(', ')}`,
    isValid: (text) => ENVIRONMENTS.some((name) => name === text),
  },
};

/** Settings that only the tools read. */
export const toolSettings: readonly string[] = ['PORT', 'CHROMIUM_PATH'];

/**
 * Returns the names that nothing reads. A misspelt ENVIRONMENT in `.env` would otherwise silently build an app for staging.
 */
export const unknownSettings = (names: readonly string[]) =>
  names.filter((name) => !(name in buildSettingFormats) && !toolSettings.includes(name));

/** Picks the build settings from environment variables. Throws an error that names the setting if a value is malformed. */
export function readBuildSettings(environment: Record<string, string | undefined>): BuildSettings {
  const settings: BuildSettings = {};
  for (const key of Object.keys(buildSettingFormats) as BuildSettingKey[]) {
    const text = environment[key]?.trim();
    if (!text) continue;
    const format = formats[buildSettingFormats[key]];
    // The message leaves out the value, which may be a secret that was entered in the wrong line.
    if (!format.isValid(text)) throw new Error(`The setting ${key} must be ${format.description}.`);
    settings[key] = text;
  }
  return settings;
}
