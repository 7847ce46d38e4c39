import { AppConfig } from '../config/AppConfig';

/** The shortest time between two requests for a review in the app store. It is short outside production, for testing. */
export const APP_REVIEWS_TIME_BETWEEN_SHOWING_POPUP: { amount: number; unit: 'months' | 'minutes' } =
  AppConfig.env === 'production' ? { amount: 6, unit: 'months' } : { amount: 1, unit: 'minutes' };
