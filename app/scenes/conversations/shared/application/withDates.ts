import { getFormattedDateRange } from '../../../../model/dates';
import type { DateRange } from '../../../../model/records/common';

/** What screen readers say of a button: a thread holds the same one for every set of dates. */
export const withDates = (caption: string, { startDate, endDate }: DateRange) =>
  [caption, getFormattedDateRange(startDate, endDate)].filter(Boolean).join(', ');
