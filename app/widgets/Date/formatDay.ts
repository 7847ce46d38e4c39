import { format } from 'date-fns/format';
import { isValid } from 'date-fns/isValid';
import { type DateValue, parseDate } from '../../model/dates';

/** Formats a day with a pattern of date-fns. A missing or invalid day gives an empty text. */
export function formatDay(day: DateValue, pattern: string): string {
  const date = parseDate(day);
  return date && isValid(date) ? format(date, pattern) : '';
}
