import { addMonths } from 'date-fns/addMonths';
import { differenceInMonths } from 'date-fns/differenceInMonths';
import { format } from 'date-fns/format';
import { texts } from '../texts/texts';
import { DAY, type DateValue, HOUR, instant, MINUTE, SECOND } from './dates';

const AVERAGE_MONTH = 30.436875 * DAY;

type Unit = keyof typeof texts.date.distance;

/** The number of whole calendar months, plus the rest as a fraction of an average month. */
function monthsBetween(earlier: number, later: number) {
  const whole = differenceInMonths(later, earlier);
  return whole + (later - addMonths(earlier, whole).getTime()) / AVERAGE_MONTH;
}

/** The time between two moments, in the smallest unit whose rounded count isn't too large. */
function distance(from: number, to: number): { unit: Unit; count: number } {
  const [earlier, later] = from < to ? [from, to] : [to, from];
  const time = later - earlier;
  const months = monthsBetween(earlier, later);
  const units: [Unit, count: number, most: number][] = [
    ['seconds', time / SECOND, 44],
    ['minutes', time / MINUTE, 44],
    ['hours', time / HOUR, 21],
    ['days', time / DAY, 25],
    ['months', months, 10],
  ];
  const [unit, count] = units.find(([, count, max]) => Math.round(count) <= max) ?? ['years', months / 12];
  return { unit, count: Math.round(count) };
}

/** "a few seconds ago", "an hour ago", "in 3 days"; empty for an absent or unreadable date. */
export function relativeTime(date: DateValue) {
  const [moment, now] = [instant(date), Date.now()];
  if (Number.isNaN(moment)) return '';
  const { unit, count } = distance(moment, now);
  // If the phone's clock is slow, a message that was just sent has a time in the future. It must not read
  // "in a few seconds".
  const isAhead = moment > now && unit !== 'seconds';
  return texts.format(
    isAhead ? texts.date.ahead : texts.date.ago,
    texts.format(texts.date.distance[unit], count),
  );
}

/** Like `relativeTime`, but "14:05" in place of seconds, and of more than one minute or hour. */
export function clockOrRelativeTime(date: DateValue) {
  const moment = instant(date);
  if (Number.isNaN(moment)) return '';
  const { unit, count } = distance(moment, Date.now());
  const showsClock = unit === 'seconds' || (count > 1 && (unit === 'minutes' || unit === 'hours'));
  return showsClock ? format(moment, 'HH:mm') : relativeTime(moment);
}
