import type { MembershipPlan } from '../../../model/records/account';
import { currencyToSign } from '../../../texts/currencies';
import { textFor } from '../../../texts/textFor';
import { texts } from '../../../texts/texts';

type Price = {
  /** The full price, if the member pays less. */
  struckOut?: string;
  headline: string;
  afterTrial?: string;
};

const words = texts.scene.account.checkout.description;

const PERIODS: { [months: number]: string | undefined } = { 1: words.aMonth, 3: words.threeMonths };

/**
 * Describes the price of a plan. A free year takes precedence over a trial, and a trial over a discount. Null for a plan
 * without a price.
 */
export function describePrice(plan: MembershipPlan, isStartingPrice: boolean): Price | null {
  const { price, originalPrice, currencyCode = '', months = 12, freeDays, freeMonths } = plan;
  const formatAmount = (amount?: number | null) =>
    amount == null
      ? undefined
      : `${textFor(currencyToSign, currencyCode) ?? currencyCode}${Number(amount).toFixed(2)}`;

  const amount = formatAmount(price);
  if (!amount) return null;
  if (Number(price) === 0) return { struckOut: formatAmount(originalPrice), headline: words.freeYear };

  const afterTrial = texts.format(words.afterTrialExpires, amount);
  if (freeDays) return { headline: texts.format(words.daysFreeTrial, freeDays), afterTrial };
  if (freeMonths) return { headline: texts.format(words.monthsFreeTrial, freeMonths), afterTrial };

  const perPeriod = texts.format(PERIODS[months] ?? words.aYear, amount);
  return {
    struckOut: price === originalPrice ? undefined : formatAmount(originalPrice),
    headline: isStartingPrice ? texts.format(words.startingPrice, perPeriod) : perPeriod,
  };
}
