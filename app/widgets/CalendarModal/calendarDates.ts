import { parseDate as parseText } from '../../model/dates';
import { formatDay } from '../Date/formatDay';

type DayParts = { year: string | number; month: string | number; day: string | number };
export type CalendarDateValue = string | number | Date | DayParts | null;

const twoDigits = (value: string | number) => `0${value}`.slice(-2);
const dayOf = ({ year, month, day }: DayParts) => parseText(`${year}-${twoDigits(month)}-${twoDigits(day)}`);

/**
 * Returns the local midnight of a day, given as text (a time after the date is ignored) or as year, month (from 1) and
 * day. A timestamp or a `Date` keeps its time. A day that doesn't exist, such as 30 February, gives an invalid date.
 */
export function parseDate(value?: CalendarDateValue): Date;
export function parseDate(year: number, month: number, day: number): Date;
export function parseDate(value: CalendarDateValue = Date.now(), month?: number, day?: number): Date {
  if (month !== undefined && day !== undefined) return dayOf({ year: value as number, month, day });
  if (typeof value === 'string') return parseText(value.slice(0, 10));
  if (value instanceof Date || typeof value === 'number') return new Date(value);
  return value ? dayOf(value) : new Date(Number.NaN);
}

/** Monday to Sunday, each with the first `letters` of its name. */
export const getDaysOfTheWeek = (letters = 1) =>
  Array.from({ length: 7 }, (_, index) => {
    // The first day of 2024 was a Monday.
    const full = formatDay(new Date(2024, 0, 1 + index), 'EEEE');
    return { short: full.slice(0, letters), full };
  });

export const getMonthName = (date: Date, short?: boolean) => formatDay(date, short ? 'MMM' : 'MMMM');

/** "March 2024" for any instant in that month. */
export const getMonthYear = (value: string | number | Date) => formatDay(value, 'MMMM yyyy');
