import type { StoreReview } from './types';

export const storeReview: StoreReview = {
  // Every version of iOS and Android that the app supports has the review prompt.
  isAvailable: () => true,
  async request() {
    const { requestReview } = await import('expo-store-review');
    await requestReview();
  },
};
