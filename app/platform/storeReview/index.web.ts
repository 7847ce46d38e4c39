import { sandbox } from '../sandbox';
import type { StoreReview } from './types';

export const storeReview: StoreReview = {
  isAvailable: () => true,
  async request() {
    const { showPhoneSheet } = await import('../phoneSheet');
    // The prompt opens by itself. It must not take the focus from a member who is typing.
    if (document.activeElement?.matches('input, textarea, iframe')) return;
    const stars = ['5', '4', '3', '2', '1'].map((count) => ({
      name: count,
      label: '★'.repeat(Number(count)),
    }));
    const choice = await showPhoneSheet('Enjoying Kindlewick? Tap a star to rate it.', stars);
    sandbox.log('storeReview', { stars: choice });
  },
};
