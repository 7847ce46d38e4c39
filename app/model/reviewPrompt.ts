import { AppConfig } from '../config/AppConfig';

/** From the day on which the phone last asked for a review in the store. Short where the app is only tried. */
export const APP_REVIEWS_TIME_BETWEEN_SHOWING_POPUP: { amount: number; unit: 'months' | 'minutes' } =
  AppConfig.env === 'production' ? { amount: 6, unit: 'months' } : { amount: 1, unit: 'minutes' };
