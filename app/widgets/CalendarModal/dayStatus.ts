import { today } from '../../model/dates';

/** What a day shows; the flags of a day are added together. */
export const DAY_STATUS = {
  NORMAL: 1,
  DIMMED: 2,
  DISABLED: 4,
  ACTIVE: 8,
  PREV_ACTIVE: 16,
  NEXT_ACTIVE: 32,
  INACTIVE: 64,
  TODAY: 128,
  SELECTED: 256,
  PREV_SELECTED: 512,
  NEXT_SELECTED: 1024,
} as const;

/** Local midnight of the current day and its parts, the month from 0. */
export let TODAY = today();
export let TODAY_DATE = TODAY.getDate();
export let TODAY_MONTH = TODAY.getMonth();
export let TODAY_YEAR = TODAY.getFullYear();

/** Apps stay in memory for days, so every calendar renews the day that it takes for today. */
export function renewToday() {
  TODAY = today();
  TODAY_DATE = TODAY.getDate();
  TODAY_MONTH = TODAY.getMonth();
  TODAY_YEAR = TODAY.getFullYear();
}
