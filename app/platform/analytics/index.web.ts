import { sandbox } from '../sandbox';
import type { CreateAnalyticsClient } from './types';

export const createAnalyticsClient: CreateAnalyticsClient = () => ({
  track: (event, properties = {}) => sandbox.log('analytics', { call: 'track', event, properties }),
  screen: (name, properties = {}) => sandbox.log('analytics', { call: 'screen', name, properties }),
  identify: (userId, traits = {}) => sandbox.log('analytics', { call: 'identify', userId, traits }),
});
