import AsyncStorage from '@react-native-async-storage/async-storage';
import { NativeModules } from 'react-native';
import { createAnalyticsClient } from '.';

jest.mock('../buildSettings', () => ({ buildSetting: () => 'key' }));
// The SDK requires the storage's default export, which the usual mock lacks.
jest.mock('@react-native-async-storage/async-storage', () => ({
  __esModule: true,
  default: require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
}));

async function startAndTrack(event: string) {
  const client = createAnalyticsClient({ debug: false });
  client.track(event);
  // The SDK uploads its events every 30 s.
  await jest.advanceTimersByTimeAsync(35_000);
  return client;
}

async function readStoredEvents(): Promise<string[]> {
  const { events } = JSON.parse((await AsyncStorage.getItem('key-events')) ?? '');
  return events.map(({ event }: { event: string }) => event);
}

beforeEach(async () => {
  jest.useFakeTimers();
  await AsyncStorage.clear();
  NativeModules.Sovran = { addListener() {}, removeListeners() {} };
  NativeModules.AnalyticsReactNative = { getContextInfo: async () => ({}) };
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (address) => {
    if (String(address).endsWith('/settings')) return Response.json({ integrations: { 'Segment.io': {} } });
    throw new TypeError('Network request failed');
  });
});

test('while the analytics service is blocked, only the last 500 events are stored', async () => {
  const client = await startAndTrack('Event 0');
  for (let number = 1; number <= 600; number += 1) client.track(`Event ${number}`);
  await jest.advanceTimersByTimeAsync(5000);
  const events = await readStoredEvents();
  expect(events).toHaveLength(500);
  expect(events).toContain('Event 600');
});

test('a failed upload keeps the events, also if one has failed the day before', async () => {
  await startAndTrack('Yesterday');
  // Ends the first run of the app.
  jest.clearAllTimers();
  jest.setSystemTime(Date.now() + 24 * 60 * 60 * 1000);
  await startAndTrack('Today');
  expect(await readStoredEvents()).toContain('Today');
});
