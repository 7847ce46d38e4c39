import { EVENT_TYPES } from './events';

interface Tap {
  description: string;
  properties?: object;
}

/** The data of a `trackAnalyticsEvent` action for a press. */
export const createTapEvent = ({ description, properties }: Tap) => ({
  type: EVENT_TYPES.INTERACTION,
  properties: { ...properties, name: 'tapped', description },
});
