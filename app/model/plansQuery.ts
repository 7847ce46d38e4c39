import { PlanTiers } from './enums';

export const PLAN_TIER_LIST = Object.values(PlanTiers);

/** The filters of a request for the plans on offer, priced in a currency and with a promo code. */
export const plansQuery = (currencyCode: string | undefined, promoCode?: string) => ({
  currency_code: currencyCode,
  promo_code: promoCode,
  'tiers[]': PLAN_TIER_LIST,
  variation: 'not-real',
});
