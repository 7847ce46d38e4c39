import { sandbox } from '../sandbox';
import type { StoreReview } from './types';

export const storeReview: StoreReview = {
  isAvailable: () => true,
  async request() {
    const { showPhoneSheet } = await import('../phoneSheet');
    // It comes by itself, and would take the keys of whoever is typing.
    if (document.activeElement?.matches('input, textarea, iframe')) return;
    const stars = ['5', '4', '3', '2', '1'].map((count) => ({
      name: count,
      label: '★'.repeat(Number(count)),
    }));
    const answer = await showPhoneSheet('Enjoying Kindlewick? Tap a star to rate it.', stars);
    sandbox.log('storeReview', { stars: answer });
  },
};
