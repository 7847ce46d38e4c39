import type { JsonMap } from '@segment/analytics-react-native';
import { buildSetting } from '../buildSettings';
import type { CreateAnalyticsClient } from './types';

/**
 * The SDK stores all unsent events again with each new one. On a phone that blocks the analytics service, the app would get
 * slower with every event.
 */
const MAX_STORED_EVENTS = 500;

async function load(writeKey: string, debug: boolean) {
  const [{ createClient }, { AsyncStoragePersistor }] = await Promise.all([
    import('@segment/analytics-react-native'),
    import('@segment/sovran-react-native'),
  ]);
  const storePersistor: typeof AsyncStoragePersistor = {
    get: AsyncStoragePersistor.get,
    async set(key, state) {
      // The SDK deletes unsent events if an upload fails more than 12 hours after the first failure. If the first failure
      // were stored, one yesterday and one today would be enough.
      if (key === `${writeKey}-retryState`) return;
      const { events } = state as { events?: unknown[] };
      await AsyncStoragePersistor.set(key, events ? { events: events.slice(-MAX_STORED_EVENTS) } : state);
    },
  };
  return createClient({ writeKey, debug, trackAppLifecycleEvents: true, storePersistor });
}

/** Without a write key, neither loads the SDK nor sends anything. Events keep their order, also while the SDK is loading. */
export const createAnalyticsClient: CreateAnalyticsClient = ({ debug }) => {
  const writeKey = buildSetting('SEGMENT_IO_KEY');
  if (!writeKey) return { track: () => undefined, screen: () => undefined, identify: () => undefined };

  const client = load(writeKey, debug);
  return {
    track: (event, properties) => void client.then((loaded) => loaded.track(event, properties as JsonMap)),
    screen: (name, properties) => void client.then((loaded) => loaded.screen(name, properties as JsonMap)),
    identify: (userId, traits) => void client.then((loaded) => loaded.identify(userId, traits as JsonMap)),
  };
};
