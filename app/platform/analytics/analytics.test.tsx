import AsyncStorage from '@react-native-async-storage/async-storage';
import { NativeModules } from 'react-native';
import { createAnalyticsClient } from '.';

jest.mock('../buildSettings', () => ({ buildSetting: () => 'key' }));
// The SDK requires the storage's default export, which the usual mock lacks.
jest.mock('@react-native-async-storage/async-storage', () => ({
  __esModule: true,
  default: require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
}));

test('while the analytics service is blocked, only the last 500 events are stored', async () => {
  jest.useFakeTimers();
  NativeModules.Sovran = { addListener() {}, removeListeners() {} };
  NativeModules.AnalyticsReactNative = { getContextInfo: async () => ({}) };
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (address) => {
    if (String(address).endsWith('/settings')) return Response.json({ integrations: { 'Segment.io': {} } });
    throw new TypeError('Network request failed');
  });
  const client = createAnalyticsClient({ debug: false });
  for (let number = 1; number <= 600; number += 1) client.track(`Event ${number}`);
  await jest.advanceTimersByTimeAsync(5000);
  const { events } = JSON.parse((await AsyncStorage.getItem('key-events')) ?? '');
  expect(events).toHaveLength(500);
  expect(events).toContainEqual(expect.objectContaining({ event: 'Event 600' }));
});
