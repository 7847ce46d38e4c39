import { chooseEnvironment } from '../../app/config/environments';
import { type BuildSettings, readBuildSettings } from '../../app/platform/buildSettings/keys';

export function stop(message: string): never {
  console.error(message);
  process.exit(1);
}

/** A malformed setting stops here, with one line in place of the stack that Expo would show. */
export function checkBuildSettings(): BuildSettings {
  try {
    return readBuildSettings(process.env);
  } catch (error) {
    stop((error as Error).message);
  }
}

/** The address of the marketplace that the app is built for, unless that is the one of `npm start`. */
export function namedMarketplace(): string | undefined {
  const settings = checkBuildSettings();
  if (!settings.WEBSITE_URL && !settings.API_SITE_URL) return undefined;
  return chooseEnvironment((key) => settings[key] ?? '').environment.siteUrl;
}

/** Whole numbers that tools take from the environment, such as PORT. */
export function numberSetting(key: string, standard: number): number {
  const text = process.env[key];
  if (!text) return standard;
  const number = Number(text);
  if (!Number.isInteger(number) || number < 1 || number > 65_535) {
    stop(`The setting ${key} must be a whole number from 1 to 65535, not "${text}".`);
  }
  return number;
}
