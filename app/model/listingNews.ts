import { addDays } from 'date-fns/addDays';
import { dateSameOrAfter, dateSameOrBefore, today } from './dates';

/** Published yesterday or since. */
export const isNewListing = (publishedDate?: string | null) =>
  dateSameOrAfter(publishedDate, addDays(today(), -1));

/** One of the sits starts between today and a week from today. */
export const hasLastMinuteDates = (sits: readonly { startDate?: string | null }[] = []) =>
  sits.some(
    ({ startDate }) =>
      dateSameOrAfter(startDate, today()) && dateSameOrBefore(startDate, addDays(today(), 7)),
  );
