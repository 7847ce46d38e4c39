import { bytesToHex } from '@noble/ciphers/utils.js';
import { Dimensions } from 'react-native';
import { phoneStorage } from '../browserStorage';
import { buildSetting } from '../buildSettings';
import { randomBytes } from '../randomBytes';
import type { Device, DeviceOS } from './types';

/** What phones with a notch and a home bar, or with three buttons, draw over the edges of an app. */
const PHONE_INSETS = { ios: { top: 59, bottom: 34 }, android: { top: 24, bottom: 48 } };

/** What the address asks for counts for as long as the tab lives, so that a reload without it stays the same phone. */
function readOption<Choice extends string>(name: string, choices: readonly Choice[]): Choice | undefined {
  const choiceOf = (text?: string | null) => choices.find((choice) => choice === text);
  const requested = choiceOf(new URLSearchParams(globalThis.location?.search).get(name));
  if (requested) globalThis.sessionStorage?.setItem(name, requested);
  return requested ?? choiceOf(globalThis.sessionStorage?.getItem(name));
}

const os: DeviceOS =
  readOption('os', ['ios', 'android']) ?? (buildSetting('PLATFORM_OS') === 'android' ? 'android' : 'ios');
const { width, height } = Dimensions.get('window');
const size = { width, height };

export const device: Device = {
  os,
  osVersion: os === 'ios' ? '18.0' : '35',
  isTablet: false,
  window: size,
  // The page fills the screen of the phone that the browser stands for.
  screen: size,
  // A browser's page ends where the screen does, and nothing lies over it.
  insets: readOption('insets', ['none', 'phone']) === 'phone' ? PHONE_INSETS[os] : { top: 0, bottom: 0 },
  locale: globalThis.navigator?.language,

  async getUniqueId() {
    const stored = phoneStorage.get('uniqueId');
    if (stored) return stored;
    // A phone's browser reaches `npm start` over plain http, where a page has no `randomUUID`.
    const id = bytesToHex(randomBytes(16));
    phoneStorage.set('uniqueId', id);
    return id;
  },

  async getDetails() {
    const { readDetails } = await import('./details');
    return {
      ...(await readDetails(device)),
      version: buildSetting('BUILD_APP_VERSION'),
      buildNumber: buildSetting('BUILD_REVISION_CODE'),
    };
  },
};
