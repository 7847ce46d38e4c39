import { chooseEnvironment } from '../../app/config/environments';
import { type BuildSettings, readBuildSettings } from '../../app/platform/buildSettings/keys';

export function stop(message: string): never {
  console.error(message);
  process.exit(1);
}

/** Checks the settings early, so that a malformed one gives a short message instead of Expo's stack trace. */
export function checkBuildSettings(): BuildSettings {
  try {
    return readBuildSettings(process.env);
  } catch (error) {
    stop((error as Error).message);
  }
}

/** The address of the marketplace in the settings. Undefined if the app uses the sandbox of `npm start`. */
export function marketplaceInSettings(): string | undefined {
  const settings = checkBuildSettings();
  if (!settings.WEBSITE_URL && !settings.API_SITE_URL) return undefined;
  return chooseEnvironment((key) => settings[key] ?? '').environment.siteUrl;
}

/** Reads the number of a port from the environment. */
export function portSetting(key: string, standard: number): number {
  const text = process.env[key];
  if (!text) return standard;
  const number = Number(text);
  if (!Number.isInteger(number) || number < 1 || number > 65_535) {
    stop(`The setting ${key} must be a whole number from 1 to 65535, not "${text}".`);
  }
  return number;
}
