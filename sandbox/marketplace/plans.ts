import { entry } from './entry';
import type { MembershipType, Plan, Tier } from './records';

const PRICES: Record<MembershipType, Record<Tier, number>> = {
  homeowner: { classic: 89, basic: 89, standard: 119, premium: 139 },
  housesitter: { classic: 89, basic: 89, standard: 109, premium: 129 },
  combined: { classic: 129, basic: 129, standard: 159, premium: 179 },
};
const TYPES: readonly MembershipType[] = ['homeowner', 'housesitter', 'combined'];
const TIERS: readonly Tier[] = ['classic', 'basic', 'standard', 'premium'];

/** Rounded exchange rates for one pound. In other currencies the price has the same number as in pounds. */
const RATES: Record<string, number> = { GBP: 1, USD: 1.45, EUR: 1.2, AUD: 1.9, CAD: 1.75, NZD: 2 };

type Promotion = Pick<Plan, 'freeDays' | 'freeMonths'> & { id: number; discount: number };

/** Codes that a member can type. */
export const PROMO_CODES: Record<string, Promotion> = {
  PAWS25: { id: 901, discount: 25 },
  HALFPRICE: { id: 902, discount: 50 },
  FREEYEAR: { id: 903, discount: 100 },
  TWOWEEKS: { id: 904, discount: 0, freeDays: 14 },
  THREEMONTHS: { id: 905, discount: 0, freeMonths: 3 },
};

/**
 * Prices in pounds. Only yearly plans are sold, and none of the classic tier. Members who already have another plan keep it.
 */
const PLANS: readonly Omit<Plan, 'originalPrice' | 'currencyCode'>[] = [
  { id: 1, membershipType: 'housesitter', tier: 'basic', months: 1, price: 12 },
  { id: 3, membershipType: 'homeowner', tier: 'basic', months: 3, price: 29 },
  ...TYPES.flatMap((membershipType, typeIndex) =>
    TIERS.map((tier, tierIndex) => ({
      id: 11 + typeIndex * 10 + tierIndex,
      membershipType,
      tier,
      months: 12,
      price: PRICES[membershipType][tier],
    })),
  ),
];

/** Converts a price, and rounds it so that it ends in nine. */
const fullPrice = (amount: number, currencyCode: string) => {
  const rate = entry(RATES, currencyCode) ?? 1;
  return rate === 1 ? amount : Math.round((amount * rate) / 10) * 10 - 1;
};

const offered = (plan: (typeof PLANS)[number], currencyCode: string, promoCode?: string): Plan => {
  const { discount = 0, freeDays, freeMonths } = entry(PROMO_CODES, promoCode) ?? {};
  const originalPrice = fullPrice(plan.price, currencyCode);
  return {
    ...plan,
    price: Math.round(originalPrice * (1 - discount / 100)),
    originalPrice,
    currencyCode,
    ...(promoCode && { freeDays, freeMonths }),
  };
};

export const plansIn = (currencyCode: string, promoCode?: string): Plan[] =>
  PLANS.map((plan) => offered(plan, currencyCode, promoCode));

export const findPlan = (id: number, currencyCode: string, promoCode?: string): Plan | undefined =>
  plansIn(currencyCode, promoCode).find((plan) => plan.id === id);

export const planOf = (membershipType: MembershipType, tier: Tier, currencyCode: string): Plan => {
  const plan = PLANS.find(
    (offer) => offer.membershipType === membershipType && offer.tier === tier && offer.months === 12,
  );
  if (!plan) throw new Error(`No ${tier} plan for "${membershipType}".`);
  return offered(plan, currencyCode);
};
