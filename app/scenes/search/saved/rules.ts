import { dateBefore, today, toISODate } from '../../../model/dates';
import type { PlanTier } from '../../../model/enums';
import { isHigherTier } from '../../../model/membership';
import type { ListingsFilters } from '../../../model/search/storedFilters';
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

/**
 * The filters with which a saved search is opened today: without the date of publication, and without days that have
 * passed.
 */
export function filtersToOpen(saved: ListingsFilters | undefined): ListingsFilters {
  const { published: _, ...filters } = saved ?? {};
  if (!filters.assignments) return filters;
  const assignments = { ...filters.assignments };
  if (dateBefore(assignments.dateFrom, today())) assignments.dateFrom = toISODate(today());
  if (dateBefore(assignments.dateTo, today())) delete assignments.dateTo;
  return { ...filters, assignments };
}
