import { addDays } from 'date-fns/addDays';
import { addYears } from 'date-fns/addYears';
import { isValid } from 'date-fns/isValid';
import { parseDate, today, toISODate } from './dates';

/** How the calendar draws a range: available as a bar, unavailable as crossed days. */
export const CALENDAR_STATE = { Active: 'active', Inactive: 'inactive' } as const;
export type CalendarState = (typeof CALENDAR_STATE)[keyof typeof CALENDAR_STATE];

/** Days are texts "YYYY-MM-DD", which compare like the days they name; a range starts on or before its end. */
export type CalendarDateRange = { startDate: string; endDate: string; state: CalendarState };

type Period = { startDate?: string | null; endDate?: string | null };
export type Availability = {
  availableDates?: readonly Period[] | null;
  unavailableDates?: readonly Period[] | null;
};

const { Active, Inactive } = CALENDAR_STATE;

/** How far ahead a calendar reaches that tells every day, in years. */
const HORIZON = 10;

const dayAfter = (day: string) => toISODate(addDays(parseDate(day), 1));
const dayBefore = (day: string) => toISODate(addDays(parseDate(day), -1));
const isRange = ({ startDate, endDate }: CalendarDateRange) => startDate <= endDate;

/** A period without two readable dates in their order says nothing about any day. */
const toRanges = (periods: readonly Period[] | null | undefined, state: CalendarState): CalendarDateRange[] =>
  (periods ?? [])
    .map(({ startDate, endDate }) => [parseDate(startDate ?? ''), parseDate(endDate ?? '')])
    .filter((dates) => dates.every(isValid))
    .map(([start, end]) => ({ startDate: toISODate(start), endDate: toISODate(end), state }))
    .filter(isRange);

/** What is left of a range, before and after the days of another. */
const splitAround = (range: CalendarDateRange, other: CalendarDateRange) => ({
  before: [{ ...range, endDate: dayBefore(other.startDate) }].filter(isRange),
  after: [{ ...range, startDate: dayAfter(other.endDate) }].filter(isRange),
});

/** Neighbours in the list that share days: the later one gives way, but an available one always does. */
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
 * A calendar draws the first range that holds a day, so no available range may stand before an unavailable one
 * that it shares days with. Available periods that overlap each other leave such pairs behind.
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

/** Joins neighbours of one state that follow each other without a gap. */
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

/** A sitter's periods as the calendar draws them, from today on; days that no period holds stay out. */
export function generateAvailabilityCalendarDates(availability: Availability): CalendarDateRange[] {
  const now = toISODate(today());
  return joinTouching(
    rangesOf(availability)
      .filter(({ endDate }) => endDate >= now)
      .map((range) => (range.startDate < now ? { ...range, startDate: now } : range)),
  );
}

/**
 * Every day from today to ten years ahead, each in exactly one range. Days that no period holds are unavailable
 * as soon as the sitter has named any available period.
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
