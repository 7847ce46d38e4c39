import { bytesToHex } from '@noble/ciphers/utils.js';
import { Dimensions } from 'react-native';
import { phoneStorage } from '../browserStorage';
import { buildSetting } from '../buildSettings';
import { randomBytes } from '../randomBytes';
import type { Device, DeviceOS } from './types';

/**
 * Space at the edges that the system covers: an iPhone's notch and home indicator, Android's status bar and three buttons.
 */
const PHONE_INSETS = { ios: { top: 59, bottom: 34 }, android: { top: 24, bottom: 48 } };

/**
 * Reads an option from the page's URL. It stays set for as long as the tab is open, so a reload without it simulates the
 * same phone.
 */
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
  // The page fills the screen of the simulated phone.
  screen: size,
  // By default, nothing covers the edges of a page.
  insets: readOption('insets', ['none', 'phone']) === 'phone' ? PHONE_INSETS[os] : { top: 0, bottom: 0 },
  locale: globalThis.navigator?.language,

  async getUniqueId() {
    const stored = phoneStorage.get('uniqueId');
    if (stored) return stored;
    // Not `randomUUID`, which pages without HTTPS lack. A phone's browser opens the page of `npm start` over plain HTTP.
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
