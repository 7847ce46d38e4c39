import type { JsonMap } from '@segment/analytics-react-native';
import { buildSetting } from '../buildSettings';
import type { CreateAnalyticsClient } from './types';

/** Sends nothing, and loads nothing, while no write key is set. Calls arrive in the order they were made. */
export const createAnalyticsClient: CreateAnalyticsClient = ({ debug }) => {
  const writeKey = buildSetting('SEGMENT_IO_KEY');
  if (!writeKey) return { track: () => undefined, screen: () => undefined, identify: () => undefined };

  const client = import('@segment/analytics-react-native').then(({ createClient }) =>
    createClient({ writeKey, debug, trackAppLifecycleEvents: true }),
  );
  return {
    track: (event, properties) => void client.then((held) => held.track(event, properties as JsonMap)),
    screen: (name, properties) => void client.then((held) => held.screen(name, properties as JsonMap)),
    identify: (userId, traits) => void client.then((held) => held.identify(userId, traits as JsonMap)),
  };
};
