import { addDays } from 'date-fns/addDays';
import { addYears } from 'date-fns/addYears';
import { isValid } from 'date-fns/isValid';
import { parseDate, today, toISODate } from './dates';

/** How the calendar shows a range: available days as a bar, unavailable days crossed out. */
export const CALENDAR_STATE = { Active: 'active', Inactive: 'inactive' } as const;
export type CalendarState = (typeof CALENDAR_STATE)[keyof typeof CALENDAR_STATE];

/** The days are texts "YYYY-MM-DD", which compare like the days themselves. A range never ends before it starts. */
export type CalendarDateRange = { startDate: string; endDate: string; state: CalendarState };

type Period = { startDate?: string | null; endDate?: string | null };
export type Availability = {
  availableDates?: readonly Period[] | null;
  unavailableDates?: readonly Period[] | null;
};

const { Active, Inactive } = CALENDAR_STATE;

/** How far ahead `generateAvailabilityCalendarDatesNew` goes, in years. */
const HORIZON = 10;

const dayAfter = (day: string) => toISODate(addDays(parseDate(day), 1));
const dayBefore = (day: string) => toISODate(addDays(parseDate(day), -1));
const isRange = ({ startDate, endDate }: CalendarDateRange) => startDate <= endDate;

/** Leaves out periods that lack a valid date, or end before they start. */
const toRanges = (periods: readonly Period[] | null | undefined, state: CalendarState): CalendarDateRange[] =>
  (periods ?? [])
    .map(({ startDate, endDate }) => [parseDate(startDate ?? ''), parseDate(endDate ?? '')])
    .filter((dates) => dates.every(isValid))
    .map(([start, end]) => ({ startDate: toISODate(start), endDate: toISODate(end), state }))
    .filter(isRange);

/** The parts of a range before and after the days of another. */
const splitAround = (range: CalendarDateRange, other: CalendarDateRange) => ({
  before: [{ ...range, endDate: dayBefore(other.startDate) }].filter(isRange),
  after: [{ ...range, startDate: dayAfter(other.endDate) }].filter(isRange),
});

/**
 * Removes overlaps between neighbours in the list: an available range gives way to an unavailable one, and of two
 * unavailable ranges the later gives way. Two available ranges may still overlap.
 */
function separateNeighbours(sorted: readonly CalendarDateRange[]): CalendarDateRange[] {
  const ranges = [...sorted];
  for (let index = 0; index + 1 < ranges.length; index += 1) {
    const [current, next] = [ranges[index], ranges[index + 1]];
    if (current.endDate < next.startDate) {
      continue;
    }
    if (current.state === Inactive) {
      ranges.splice(index + 1, 1, ...splitAround(next, current).after);
    } else if (next.state === Inactive) {
      const { before, after } = splitAround(current, next);
      ranges.splice(index, 2, ...before, next, ...after);
      index += before.length - 1;
    }
  }
  return ranges;
}

/**
 * Removes the days of each unavailable range from the available ranges before it in the list. Otherwise the calendar would
 * show these days as available, because the first range that contains a day decides. `separateNeighbours` misses such
 * overlaps if available ranges also overlap each other.
 */
const letUnavailableWin = (ranges: readonly CalendarDateRange[]): CalendarDateRange[] =>
  ranges.flatMap((range, index) =>
    ranges
      .slice(index + 1)
      .filter(({ state }) => range.state === Active && state === Inactive)
      .reduce(
        (parts, other) =>
          parts.flatMap((part) => {
            const isApart = part.endDate < other.startDate || other.endDate < part.startDate;
            return isApart ? part : Object.values(splitAround(part, other)).flat();
          }),
        [range],
      ),
  );

function rangesOf({ availableDates, unavailableDates }: Availability): CalendarDateRange[] {
  const ranges = [...toRanges(availableDates, Active), ...toRanges(unavailableDates, Inactive)];
  ranges.sort((a, b) => a.startDate.localeCompare(b.startDate));
  return letUnavailableWin(separateNeighbours(ranges));
}

/** Joins neighbours with the same state if there is no day between them. */
function joinTouching(ranges: readonly CalendarDateRange[]): CalendarDateRange[] {
  const joined: CalendarDateRange[] = [];
  for (const range of ranges) {
    const last = joined.at(-1);
    if (last?.state === range.state && range.startDate === dayAfter(last.endDate)) {
      last.endDate = range.endDate;
    } else {
      joined.push({ ...range });
    }
  }
  return joined;
}

/** A sitter's periods from today on, as the calendar shows them. Days outside all periods are left out. */
export function generateAvailabilityCalendarDates(availability: Availability): CalendarDateRange[] {
  const now = toISODate(today());
  return joinTouching(
    rangesOf(availability)
      .filter(({ endDate }) => endDate >= now)
      .map((range) => (range.startDate < now ? { ...range, startDate: now } : range)),
  );
}

/**
 * Covers every day from today to ten years ahead, each with exactly one range. Days outside all periods count as
 * unavailable if the sitter has entered any available period, otherwise as available.
 */
export function generateAvailabilityCalendarDatesNew(availability: Availability): CalendarDateRange[] {
  const gapState = availability.availableDates?.length ? Inactive : Active;
  const horizon = toISODate(addYears(today(), HORIZON));
  const days: CalendarDateRange[] = [];
  let cursor = toISODate(today());
  const fillUpTo = (day: string, state: CalendarState) => {
    const endDate = day < horizon ? day : horizon;
    if (cursor <= endDate) {
      days.push({ startDate: cursor, endDate, state });
      cursor = dayAfter(endDate);
    }
  };
  for (const { startDate, endDate, state } of rangesOf(availability)) {
    fillUpTo(dayBefore(startDate), gapState);
    fillUpTo(endDate, state);
  }
  fillUpTo(horizon, gapState);
  return joinTouching(days);
}
