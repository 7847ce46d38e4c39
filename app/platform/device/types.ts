export type DeviceOS = 'ios' | 'android';

type Size = { width: number; height: number };

export type Device = {
  /** In a browser, the platform of the simulated phone. */
  os: DeviceOS;
  osVersion: string;
  /** A tablet or a television. */
  isTablet: boolean;
  /** Sizes at the start of the app, in points. */
  window: Size;
  screen: Size;
  insets: { top: number; bottom: number };
  /** Missing on platforms that don't report it. */
  statusBarHeight?: number;
  /** Such as "en-GB". Missing if the device has none. */
  locale?: string;
  /** Identifies this installation. It stays the same across restarts. */
  getUniqueId(): Promise<string>;
  getDetails(): Promise<DeviceDetails>;
};

/** Details for the diagnostics page. Null if the device doesn't report them. */
export type DeviceDetails = {
  applicationName: string | null;
  buildNumber: string | null;
  version: string | null;
  firstInstallTime: Date | null;
  lastUpdateTime: Date | null;
  installReferrer: string | null;
  model: string | null;
  brand: string | null;
  manufacturer: string | null;
  deviceType: string;
  deviceName: string | null;
  isEmulator: boolean;
  isLandscape: boolean;
  hasNotch: boolean;
  systemName: string;
  fontScale: number;
  /** From 0 to 1. */
  batteryLevel: number | null;
  ipAddress: string | null;
  carrier: string | null;
};
