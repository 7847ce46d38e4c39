import type { CalendarDateRange } from '../../model/availability';
import { dateBefore, dateBetween } from '../../model/dates';

/** Each date is a local `Date`, a text ("YYYY-MM-DD") or null. */
export type CalendarSelection = { startDate?: Date | string | null; endDate?: Date | string | null };

/** Whether a selection from `start` to `end` would contain a day of the range. */
const overlapsSelection = (range: CalendarDateRange, start: Date | string, end: Date) =>
  dateBetween(start, range.startDate, range.endDate) ||
  dateBetween(end, range.startDate, range.endDate) ||
  dateBetween(range.startDate, start, end) ||
  dateBetween(range.endDate, start, end);

/** The selection after a press on `day`: the day ends an open selection, or else starts a new one. */
export function selectDay<Selection extends CalendarSelection>(
  selection: Selection | null | undefined,
  day: Date,
  ranges: readonly CalendarDateRange[],
): CalendarSelection {
  const { startDate, endDate = null } = selection ?? {};
  if (!startDate) {
    return { ...selection, startDate: day, endDate };
  }
  const startsAnew =
    endDate || dateBefore(day, startDate) || ranges.some((range) => overlapsSelection(range, startDate, day));
  return startsAnew ? { ...selection, startDate: day, endDate: null } : { ...selection, endDate: day };
}
