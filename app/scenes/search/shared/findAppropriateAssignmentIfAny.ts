import { dateAfter, dateBefore, instant } from '../../../model/dates';
import type { DateRange } from '../../../model/records/common';

export type SearchedDates = { dateFrom?: string | null; dateTo?: string | null };

/**
 * The sit that a card shows: the one nearest to the searched dates, if possible one that lies within them. Without a
 * match, the first.
 */
export function findAppropriateAssignmentIfAny<Sit extends DateRange>(
  sits: readonly Sit[],
  { dateFrom, dateTo }: SearchedDates,
): Sit | undefined {
  if (!dateFrom || !dateTo) return sits[0];
  const overlapping = sits.filter(
    (sit) => !dateBefore(sit.endDate, dateFrom) && !dateAfter(sit.startDate, dateTo),
  );
  const inside = overlapping.filter(
    (sit) => !dateBefore(sit.startDate, dateFrom) && !dateAfter(sit.endDate, dateTo),
  );
  const distance = ({ startDate, endDate }: Sit) =>
    Math.abs(instant(dateFrom) - instant(startDate)) + Math.abs(instant(dateTo) - instant(endDate));
  const [nearest = sits[0]] = (inside.length ? inside : overlapping).sort(
    (a, b) => distance(a) - distance(b),
  );
  return nearest;
}
