import { DeviceType, deviceType } from 'expo-device';
import { getLocales } from 'expo-localization';
import { Dimensions, Platform, StatusBar } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import type { Device } from './types';

const sizeOf = (part: 'window' | 'screen') => {
  const { width, height } = Dimensions.get(part);
  return { width, height };
};

/** Where the app draws: on Android also under the system's own bars, which the window's size leaves out. */
const { width, height } = initialWindowMetrics?.frame ?? sizeOf('window');

export const device: Device = {
  os: Platform.OS === 'ios' ? 'ios' : 'android',
  osVersion: String(Platform.Version),
  isTablet: deviceType === DeviceType.TABLET || Platform.isTV,
  window: { width, height },
  screen: sizeOf('screen'),
  insets: {
    top: initialWindowMetrics?.insets.top ?? 0,
    bottom: initialWindowMetrics?.insets.bottom ?? 0,
  },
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
