import { addMonths } from 'date-fns/addMonths';
import { differenceInMonths } from 'date-fns/differenceInMonths';
import { format } from 'date-fns/format';
import { texts } from '../texts/texts';
import { DAY, type DateValue, HOUR, instant, MINUTE, SECOND } from './dates';

const AVERAGE_MONTH = 30.436875 * DAY;

type Unit = keyof typeof texts.date.distance;

/** Whole calendar months, and the rest as a share of an average one. */
function monthsBetween(earlier: number, later: number) {
  const whole = differenceInMonths(later, earlier);
  return whole + (later - addMonths(earlier, whole).getTime()) / AVERAGE_MONTH;
}

/** In the smallest unit whose rounded count is still handy. */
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
  // A phone whose clock is a little slow must not date a message just sent in the future.
  const isAhead = moment > now && unit !== 'seconds';
  return texts.format(
    isAhead ? texts.date.ahead : texts.date.ago,
    texts.format(texts.date.distance[unit], count),
  );
}

/** As `relativeTime`, but "14:05" in place of any number of seconds, and of several minutes or hours. */
export function clockOrRelativeTime(date: DateValue) {
  const moment = instant(date);
  if (Number.isNaN(moment)) return '';
  const { unit, count } = distance(moment, Date.now());
  const showsClock = unit === 'seconds' || (count > 1 && (unit === 'minutes' || unit === 'hours'));
  return showsClock ? format(moment, 'HH:mm') : relativeTime(moment);
}
