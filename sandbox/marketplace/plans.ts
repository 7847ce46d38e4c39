import { entry } from './entry';
import type { MembershipType, Plan, Tier } from './records';

const PRICES: Record<MembershipType, Record<Tier, number>> = {
  homeowner: { classic: 89, basic: 89, standard: 119, premium: 189 },
  housesitter: { classic: 89, basic: 89, standard: 109, premium: 179 },
  combined: { classic: 129, basic: 129, standard: 159, premium: 229 },
};
const TYPES: readonly MembershipType[] = ['homeowner', 'housesitter', 'combined'];
const TIERS: readonly Tier[] = ['classic', 'basic', 'standard', 'premium'];

/** Rounded rates over the pound; a currency outside the table costs the same number. */
const RATES: Record<string, number> = { GBP: 1, USD: 1.45, EUR: 1.2, AUD: 1.9, CAD: 1.75, NZD: 2 };

/** Codes that a member can type. */
export const PROMO_CODES: Record<string, { discount: number }> = {
  PAWS25: { discount: 25 },
  FREEYEAR: { discount: 100 },
};

/** Classic is no longer sold; members who have it keep it. */
const PLANS = TYPES.flatMap((membershipType, typeIndex) =>
  TIERS.map((tier, tierIndex) => ({ id: 11 + typeIndex * 10 + tierIndex, membershipType, tier })),
);

const price = (amount: number, currencyCode: string, discount: number) =>
  Math.round(amount * (entry(RATES, currencyCode) ?? 1) * (1 - discount / 100));

export const plansIn = (currencyCode: string, promoCode?: string): Plan[] =>
  PLANS.map(({ id, membershipType, tier }) => ({
    id,
    membershipType,
    tier,
    months: 12,
    price: price(PRICES[membershipType][tier], currencyCode, entry(PROMO_CODES, promoCode)?.discount ?? 0),
    originalPrice: price(PRICES[membershipType][tier], currencyCode, 0),
    currencyCode,
  }));

export const findPlan = (id: number, currencyCode: string, promoCode?: string): Plan | undefined =>
  plansIn(currencyCode, promoCode).find((plan) => plan.id === id);

export const planOf = (membershipType: MembershipType, tier: Tier, currencyCode: string): Plan => {
  const plan = plansIn(currencyCode).find(
    (candidate) => candidate.membershipType === membershipType && candidate.tier === tier,
  );
  if (!plan) throw new Error(`No ${tier} plan for "${membershipType}".`);
  return plan;
};
