import { NativeModules } from 'react-native';
import { ensurePermission } from '../permission';
import type { MarketingCloud } from './types';

/** Missing in builds without the marketing cloud's SDK. Members then get no push notifications. */
const bridge: Partial<MarketingCloud> | undefined = NativeModules.MarketingCloudBridge;

/** Called after registering the phone. From then on pushes can reach the member, so the app asks whether it may show them. */
async function requestNotificationPermission(): Promise<void> {
  const { getPermissionsAsync, requestPermissionsAsync } = await import('expo-notifications');
  await ensurePermission(getPermissionsAsync, requestPermissionsAsync);
}

function register(call: 'identify' | 'setContactKey', contactKey: string): void {
  if (!bridge) return;
  bridge[call]?.(contactKey);
  requestNotificationPermission().catch(() => undefined);
}

export const marketingCloud: MarketingCloud = {
  identify: (contactKey) => register('identify', contactKey),
  // Android's bridge lacks this method. There, setting another contact key replaces the member's.
  // With `void`, callers never wait for a promise that the bridge may return.
  unidentify: (contactKey) => void (bridge?.unidentify ?? bridge?.setContactKey)?.(contactKey),
  setContactKey: (contactKey) => register('setContactKey', contactKey),
};
