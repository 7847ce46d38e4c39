import { browserChannel } from '../pushNotifications/browserChannel';
import { sandbox } from '../sandbox';
import type { MarketingCloud } from './types';

const tie = (call: keyof MarketingCloud) => (contactKey: string) => {
  sandbox.log('marketingCloud', { call, contactKey });
  browserChannel.tieTo(contactKey);
};

export const marketingCloud: MarketingCloud = {
  identify: tie('identify'),
  unidentify: tie('unidentify'),
  setContactKey: tie('setContactKey'),
};
