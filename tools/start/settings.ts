import { readBuildSettings } from '../../app/platform/buildSettings/keys';

export function stop(message: string): never {
  console.error(message);
  process.exit(1);
}

/** A malformed setting stops here, with one line in place of the stack that Expo would show. */
export function checkBuildSettings(): void {
  try {
    readBuildSettings(process.env);
  } catch (error) {
    stop((error as Error).message);
  }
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
