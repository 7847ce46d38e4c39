import * as Application from 'expo-application';
import { getBatteryLevelAsync } from 'expo-battery';
import * as Hardware from 'expo-device';
import { PixelRatio, Platform } from 'react-native';
import { networkState } from '../networkState';
import type { Device, DeviceDetails } from './types';

/** The status bar of a phone without a notch is at most this high, in points. */
const PLAIN_STATUS_BAR = 24;

export async function readDetails(device: Device): Promise<DeviceDetails> {
  // Not `device.os`: in a browser that simulates an Android phone, the calls below would fail.
  const isAndroid = Platform.OS === 'android';
  const [connection, batteryLevel, firstInstallTime, lastUpdateTime, installReferrer] = await Promise.all([
    networkState.fetch(),
    getBatteryLevelAsync(),
    isAndroid ? Application.getInstallationTimeAsync() : null,
    isAndroid ? Application.getLastUpdateTimeAsync() : null,
    // Fails on phones without Google Play.
    isAndroid ? Application.getInstallReferrerAsync().catch(() => null) : null,
  ]);
  return {
    applicationName: Application.applicationName,
    buildNumber: Application.nativeBuildVersion,
    version: Application.nativeApplicationVersion,
    firstInstallTime,
    lastUpdateTime,
    installReferrer,
    model: Hardware.modelName,
    brand: Hardware.brand,
    manufacturer: Hardware.manufacturer,
    deviceType: Hardware.DeviceType[Hardware.deviceType ?? Hardware.DeviceType.UNKNOWN],
    deviceName: Hardware.deviceName,
    isEmulator: !Hardware.isDevice,
    isLandscape: device.window.width > device.window.height,
    hasNotch: device.insets.top > PLAIN_STATUS_BAR,
    systemName: Hardware.osName ?? device.os,
    fontScale: PixelRatio.getFontScale(),
    batteryLevel: batteryLevel < 0 ? null : batteryLevel,
    ipAddress: connection.ipAddress ?? null,
    carrier: connection.carrier ?? null,
  };
}
