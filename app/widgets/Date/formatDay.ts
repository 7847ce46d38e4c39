import { format } from 'date-fns/format';
import { isValid } from 'date-fns/isValid';
import { type DateValue, parseDate } from '../../model/dates';

/** A calendar day in a pattern of date-fns; empty for a missing or unreadable day. */
export function formatDay(day: DateValue, pattern: string): string {
  const date = parseDate(day);
  return date && isValid(date) ? format(date, pattern) : '';
}
