import type { StoreReview } from './types';

export const storeReview: StoreReview = {
  // Both platforms have had it since before the oldest version that the app runs on.
  isAvailable: () => true,
  async request() {
    const { requestReview } = await import('expo-store-review');
    await requestReview();
  },
};
