import { browserChannel } from '../pushNotifications/browserChannel';
import { sandbox } from '../sandbox';
import type { MarketingCloud } from './types';

const createMethod = (call: keyof MarketingCloud) => (contactKey: string) => {
  sandbox.log('marketingCloud', { call, contactKey });
  browserChannel.attachMember(contactKey);
};

export const marketingCloud: MarketingCloud = {
  identify: createMethod('identify'),
  unidentify: createMethod('unidentify'),
  setContactKey: createMethod('setContactKey'),
};
