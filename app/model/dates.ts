import { differenceInCalendarDays } from 'date-fns/differenceInCalendarDays';
import { format } from 'date-fns/format';
import { isValid } from 'date-fns/isValid';
import { parseISO } from 'date-fns/parseISO';
import { startOfToday } from 'date-fns/startOfToday';

/**
 * The server writes calendar days as "YYYY-MM-DD"; such a day means the local midnight that begins it. Moments
 * come as ISO 8601 date-times or as milliseconds. A comparison with an absent or unreadable date is false.
 */
export type DateValue = string | number | Date | null | undefined;

export const SECOND = 1000;
export const MINUTE = 60 * SECOND;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

/** The local midnight that begins the current day. */
export const today = () => startOfToday();

const DAY_TEXT = /^([1-9]\d{3})-(0[1-9]|1[0-2])-(\d\d)$/;

/**
 * Parses a day without a time like `parseISO`, in a fifth of the time. The app parses over a thousand
 * days as it starts.
 */
function parseDay(text: string) {
  const [, year, month, day] = DAY_TEXT.exec(text)?.map(Number) ?? [];
  const date = new Date(year, month - 1, day);
  return date.getDate() === day ? date : null;
}

/** Reads a text as ISO 8601, local time unless it names an offset. An unreadable text gives an invalid date. */
export function parseDate(value: string | number | Date): Date;
export function parseDate(value: DateValue): Date | null | undefined;
export function parseDate(value: DateValue) {
  if (typeof value === 'string') return parseDay(value) ?? parseISO(value);
  return typeof value === 'number' ? new Date(value) : value;
}

/**
 * Reads a text of year, month and day. A day past the end of its month rolls into the next month, and a text with a time
 * gives an invalid date.
 */
export function getLocalDate(value: string | number | Date): Date;
export function getLocalDate(value: DateValue): Date | null | undefined;
export function getLocalDate(value: DateValue) {
  if (typeof value === 'string') {
    const [year, month, day] = value.split('-').map(Number);
    return new Date(year, month - 1, day);
  }
  return typeof value === 'number' ? new Date(value) : value;
}

/** @alias */
export const timestampToDate = getLocalDate;

export function toISODate(value: string | number | Date) {
  const date = getLocalDate(value);
  return new Date(Date.UTC(date.getFullYear(), date.getMonth(), date.getDate())).toISOString().slice(0, 10);
}

/** The time in milliseconds; NaN for an absent or unreadable date. */
export const instant = (value: DateValue) => parseDate(value)?.getTime() ?? Number.NaN;

export const dateBefore = (a: DateValue, b: DateValue) => instant(a) < instant(b);
export const dateAfter = (a: DateValue, b: DateValue) => instant(a) > instant(b);
export const dateSameOrBefore = (a: DateValue, b: DateValue) => instant(a) <= instant(b);
export const dateSameOrAfter = (a: DateValue, b: DateValue) => instant(a) >= instant(b);
/** @public */
export const dateEqual = (a: DateValue, b: DateValue) => instant(a) === instant(b);
export const dateBetween = (date: DateValue, start: DateValue, end: DateValue) =>
  dateSameOrAfter(date, start) && dateSameOrBefore(date, end);

/** To the nearest second, negative when `to` is the earlier one. */
export const secondsBetween = (from: DateValue, to: DateValue) =>
  Math.round((instant(to) - instant(from)) / SECOND);

/** Counts calendar days. The time of a `Date` and clock changes make no difference. A text with a time gives null. */
export function daysBetween(from: DateValue, to: DateValue) {
  if (!from || !to) return null;
  const days = differenceInCalendarDays(getLocalDate(to), getLocalDate(from));
  return Number.isNaN(days) ? null : days;
}

/** Whole years of 365 days: good enough for an age, and a few days early after many leap years. */
export function yearsBetween(from: DateValue, to: DateValue) {
  const [start, end] = [getLocalDate(from), getLocalDate(to)];
  const days = start && end ? differenceInCalendarDays(end, start) : Number.NaN;
  return Number.isNaN(days) ? null : Math.floor(days / 365);
}

/** The days from the date to today: positive for a date in the past. */
export const daysUntil = (date: DateValue) => daysBetween(date, today());
/** The days from today to the date: positive for a date in the future. */
export const daysFrom = (date: DateValue) => daysBetween(today(), date);

interface Age {
  date: DateValue;
  days?: number;
  hours?: number;
  minutes?: number;
  seconds?: number;
}

/** An absent date never counts as old. */
export const isOlderThan = ({ date, days = 0, hours = 0, minutes = 0, seconds = 0 }: Age) =>
  instant(date) < Date.now() - (days * DAY + hours * HOUR + minutes * MINUTE + seconds * SECOND);

/** @public */
export const isNullOrOlderThan = ({ date, days, hours, minutes }: Omit<Age, 'seconds'>) =>
  date == null || isOlderThan({ date, days, hours, minutes });

/** @public */
export function isNullOrMoreThanDaysAgo(date: DateValue, days: number) {
  const age = daysUntil(date);
  return age === null || age > days;
}

/** "05 Mar - 12 Apr 2024"; the start has a year of its own when the years differ. */
export function getFormattedDateRange(start: DateValue, end: DateValue) {
  const [from, to] = [parseDate(start), parseDate(end)].map((date) => (isValid(date) ? date : null));
  if (!from || !to) {
    const only = from ?? to;
    return only ? format(only, 'dd MMM yyyy') : null;
  }
  const isSameYear = from.getFullYear() === to.getFullYear();
  return `${format(from, isSameYear ? 'dd MMM' : 'dd MMM yyyy')} - ${format(to, 'dd MMM yyyy')}`;
}

/**
 * A button's text for screen readers, with the dates that the button is for. Needed where several dates have
 * the same button.
 */
export const withDates = (caption: string, dates: { startDate?: string; endDate?: string } = {}) =>
  [caption, getFormattedDateRange(dates.startDate, dates.endDate)].filter(Boolean).join(', ');

/**
 * Ranges don't overlap if one ends on the day on which the other starts. A range that ends before it starts
 * overlaps with none.
 */
export const checkIfDatesOverlapping = (
  start1: DateValue,
  end1: DateValue,
  start2: DateValue,
  end2: DateValue,
) =>
  dateSameOrBefore(start1, end1) &&
  dateSameOrBefore(start2, end2) &&
  dateBefore(start1, end2) &&
  dateBefore(start2, end1);

export function datesOverlapping(
  start: DateValue,
  end: DateValue,
  ranges: readonly { startDate?: string; endDate?: string }[],
) {
  const [from, to] = [parseDate(start), parseDate(end)];
  return ranges.some(({ startDate, endDate }) => checkIfDatesOverlapping(from, to, startDate, endDate));
}
