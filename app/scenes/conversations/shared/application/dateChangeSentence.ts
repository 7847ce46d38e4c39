import { getFormattedDateRange } from '../../../../model/dates';
import type { DateRange } from '../../../../model/records/common';
import { texts } from '../../../../texts/texts';

/** Names the dates for which the sitter applied, if they are known and differ from the new ones. */
export function dateChangeSentence(oldDates: DateRange, dates: DateRange) {
  const start = oldDates.startDate || dates.startDate;
  const end = oldDates.endDate || dates.endDate;
  return start === dates.startDate && end === dates.endDate
    ? texts.text.dateChangeNotificationNoOldDates
    : texts.format(texts.text.dateChangeNotification, getFormattedDateRange(start, end));
}
