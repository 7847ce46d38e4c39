import { CALENDAR_STATE, type CalendarDateRange } from '../../../model/availability';
import { toISODate } from '../../../model/dates';
import type { Assignment } from '../../../model/records/assignments';
import type { Id } from '../../../model/records/common';
import type { CalendarSelection } from '../../../widgets/CalendarModal';

/** Days as "YYYY-MM-DD". */
export type ChosenDates = { startDate: string; endDate: string };

/** Null until both dates are selected. */
export const datesOf = ({ startDate, endDate }: CalendarSelection): ChosenDates | null =>
  startDate && endDate ? { startDate: toISODate(startDate), endDate: toISODate(endDate) } : null;

/**
 * The sits of an owner can't overlap, not even in different homes. The days of the sit that is being edited stay
 * selectable.
 */
export const blockedRanges = (sits: readonly Assignment[], editedId?: Id): CalendarDateRange[] =>
  sits.flatMap(({ id, startDate, endDate }) =>
    id !== editedId && startDate && endDate ? { startDate, endDate, state: CALENDAR_STATE.Inactive } : [],
  );
