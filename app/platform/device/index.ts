import { DeviceType, deviceType } from 'expo-device';
import { getLocales } from 'expo-localization';
import { Dimensions, Platform, StatusBar } from 'react-native';
import { readWindow } from './readWindow';
import type { Device } from './types';

const sizeOf = ({ width, height }: { width: number; height: number }) => ({ width, height });

/** Waits until Android has a window. Must come first, because `StatusBar.currentHeight` needs the window too. */
const { frame, insets } = readWindow();

export const device: Device = {
  os: Platform.OS === 'ios' ? 'ios' : 'android',
  osVersion: String(Platform.Version),
  isTablet: deviceType === DeviceType.TABLET || Platform.isTV,
  window: sizeOf(frame),
  screen: sizeOf(Dimensions.get('screen')),
  insets: { top: insets.top, bottom: insets.bottom },
  statusBarHeight: StatusBar.currentHeight ?? undefined,
  locale: getLocales()[0]?.languageTag,

  async getUniqueId() {
    const application = await import('expo-application');
    const id =
      Platform.OS === 'ios' ? await application.getIosIdForVendorAsync() : application.getAndroidId();
    return id ?? '';
  },

  async getDetails() {
    const { readDetails } = await import('./details');
    return readDetails(device);
  },
};
