import { sandbox } from '../sandbox';
import type { MarketingCloud } from './types';

const log = (call: keyof MarketingCloud) => (contactKey: string) =>
  sandbox.log('marketingCloud', { call, contactKey });

export const marketingCloud: MarketingCloud = {
  identify: log('identify'),
  unidentify: log('unidentify'),
  setContactKey: log('setContactKey'),
};
