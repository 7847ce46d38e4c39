import { NativeModules } from 'react-native';
import { ensurePermission } from '../permission';
import type { MarketingCloud } from './types';

/** Absent in builds made without the marketing cloud's kit: members then get no marketing pushes. */
const bridge: Partial<MarketingCloud> | undefined = NativeModules.MarketingCloudBridge;

/** From here on pushes can reach the member, so this is the moment to ask whether they may show. */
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
  // Android's bridge has no call of its own for this: there the next key takes the place of the last.
  // `void`: whoever calls this must not wait for a promise that the bridge may return.
  unidentify: (contactKey) => void (bridge?.unidentify ?? bridge?.setContactKey)?.(contactKey),
  setContactKey: (contactKey) => register('setContactKey', contactKey),
};
