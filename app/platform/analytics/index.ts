import type { JsonMap } from '@segment/analytics-react-native';
import { buildSetting } from '../buildSettings';
import type { CreateAnalyticsClient } from './types';

/** Without a write key, neither loads the SDK nor sends anything. Events keep their order, also while the SDK is loading. */
export const createAnalyticsClient: CreateAnalyticsClient = ({ debug }) => {
  const writeKey = buildSetting('SEGMENT_IO_KEY');
  if (!writeKey) return { track: () => undefined, screen: () => undefined, identify: () => undefined };

  const client = import('@segment/analytics-react-native').then(({ createClient }) =>
    createClient({ writeKey, debug, trackAppLifecycleEvents: true }),
  );
  return {
    track: (event, properties) => void client.then((loaded) => loaded.track(event, properties as JsonMap)),
    screen: (name, properties) => void client.then((loaded) => loaded.screen(name, properties as JsonMap)),
    identify: (userId, traits) => void client.then((loaded) => loaded.identify(userId, traits as JsonMap)),
  };
};
