import { addDays } from 'date-fns/addDays';
import { dateSameOrAfter, dateSameOrBefore, today } from './dates';

/** Whether the listing was published yesterday or later. */
export const isNewListing = (publishedDate?: string | null) =>
  dateSameOrAfter(publishedDate, addDays(today(), -1));

/** Whether one of the sits starts between today and a week from today. */
export const hasLastMinuteDates = (sits: readonly { startDate?: string | null }[] = []) =>
  sits.some(
    ({ startDate }) =>
      dateSameOrAfter(startDate, today()) && dateSameOrBefore(startDate, addDays(today(), 7)),
  );
