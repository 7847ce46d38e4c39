import { dateBefore, today, toISODate } from '../../../model/dates';
import type { PlanTier } from '../../../model/enums';
import { isHigherTier } from '../../../model/membership';
import type { ListingsFilters } from '../../../model/search/storedFilters';
import { texts } from '../../../texts/texts';

const SAVED_SEARCH_LIMIT_CLASSIC_AND_BASIC = 10;
const SAVED_SEARCH_LIMIT_STANDARD_AND_PREMIUM = 50;

/** How many searches a plan may keep, and what its member is told on having as many. */
export function savedSearchLimit(tier: PlanTier | null | undefined): {
  most: number;
  title?: string;
  message: string;
} {
  const { basicOrClassic, standardOrPremium } = texts.modal.savedSearchLimit;
  return isHigherTier(tier)
    ? { most: SAVED_SEARCH_LIMIT_STANDARD_AND_PREMIUM, message: standardOrPremium.message }
    : { most: SAVED_SEARCH_LIMIT_CLASSIC_AND_BASIC, ...basicOrClassic };
}

/** A saved search as it is run today: for sits published at any time, and without days that have passed. */
export function filtersToOpen(saved: ListingsFilters | undefined): ListingsFilters {
  const { published: _, ...filters } = saved ?? {};
  if (!filters.assignments) return filters;
  const assignments = { ...filters.assignments };
  if (dateBefore(assignments.dateFrom, today())) assignments.dateFrom = toISODate(today());
  if (dateBefore(assignments.dateTo, today())) delete assignments.dateTo;
  return { ...filters, assignments };
}
