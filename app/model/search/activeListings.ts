import { dateSameOrAfter, today } from '../dates';
import type { Listing } from '../records/listings';

/**
 * Splits a result list into its two sections, homes with dates to apply for and the others. Both keep the
 * order of the list.
 */
export function getActiveAndInactiveListings<Item extends Pick<Listing, 'openAssignments'>>(
  listings: readonly Item[],
  allowReviewing = false,
) {
  const day = today();
  const active: Item[] = [];
  const inactive: Item[] = [];
  for (const listing of listings) {
    const hasDates = listing.openAssignments?.some(
      ({ startDate, isReviewing }) => (allowReviewing || !isReviewing) && dateSameOrAfter(startDate, day),
    );
    (hasDates ? active : inactive).push(listing);
  }
  return [active, inactive] as const;
}
