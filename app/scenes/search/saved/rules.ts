import type { PlanTier } from '../../../model/enums';
import { isHigherTier } from '../../../model/membership';
import { texts } from '../../../texts/texts';

const SAVED_SEARCH_LIMIT_CLASSIC_AND_BASIC = 10;
const SAVED_SEARCH_LIMIT_STANDARD_AND_PREMIUM = 50;

/** How many searches a plan allows to save, and the texts that are shown when the limit is reached. */
export function savedSearchLimit(tier: PlanTier | null | undefined): {
  max: number;
  title?: string;
  message: string;
} {
  const { basicOrClassic, standardOrPremium } = texts.modal.savedSearchLimit;
  return isHigherTier(tier)
    ? { max: SAVED_SEARCH_LIMIT_STANDARD_AND_PREMIUM, message: standardOrPremium.message }
    : { max: SAVED_SEARCH_LIMIT_CLASSIC_AND_BASIC, ...basicOrClassic };
}
