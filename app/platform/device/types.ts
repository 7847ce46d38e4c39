export type DeviceOS = 'ios' | 'android';

type Size = { width: number; height: number };

export type Device = {
  /** The phone platform; in a browser the one that the app stands for. */
  os: DeviceOS;
  osVersion: string;
  /** A tablet or a television. */
  isTablet: boolean;
  /** The sizes at start, in points. */
  window: Size;
  screen: Size;
  insets: { top: number; bottom: number };
  /** Absent where the platform reports none. */
  statusBarHeight?: number;
  /** Such as "en-GB"; absent when the device has none. */
  locale?: string;
  /** The same text at every start of this installation. */
  getUniqueId(): Promise<string>;
  getDetails(): Promise<DeviceDetails>;
};

/** Particulars for the diagnostics page; null where the device can't tell. */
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
  /** A fraction of one. */
  batteryLevel: number | null;
  ipAddress: string | null;
  carrier: string | null;
};
