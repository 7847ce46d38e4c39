import { bytesToHex } from '@noble/ciphers/utils.js';
import { Dimensions } from 'react-native';
import { phoneStorage } from '../browserStorage';
import { buildSetting } from '../buildSettings';
import { randomBytes } from '../randomBytes';
import type { Device, DeviceOS } from './types';

const OS_KEY = 'os';

/** `?os=` decides for as long as the tab lives, so that a reload without it stays the same phone. */
function chooseOS(): DeviceOS {
  const asked = new URLSearchParams(globalThis.location?.search).get('os');
  if (asked === 'ios' || asked === 'android') globalThis.sessionStorage?.setItem(OS_KEY, asked);
  const chosen = globalThis.sessionStorage?.getItem(OS_KEY) ?? buildSetting('PLATFORM_OS');
  return chosen === 'android' ? 'android' : 'ios';
}

const os = chooseOS();
const { width, height } = Dimensions.get('window');
const size = { width, height };

export const device: Device = {
  os,
  osVersion: os === 'ios' ? '18.0' : '35',
  isTablet: false,
  window: size,
  // The page fills the screen of the phone that the browser stands for.
  screen: size,
  insets: { top: 0, bottom: 0 },
  locale: globalThis.navigator?.language,

  async getUniqueId() {
    const held = phoneStorage.get('uniqueId');
    if (held) return held;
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
