import { isUpcomingAssignment } from '../../../model/assignments';
import { daysFrom } from '../../../model/dates';
import type { Assignment } from '../../../model/records/assignments';
import { texts } from '../../../texts/texts';

/** Three figures don't fit beside the dates. */
const MAX_DAYS = 99;

/** The days until the sit begins, then until it ends; nothing once it is over, or while its end is far off. */
export function countdownOf(sit: Partial<Assignment>) {
  const daysToEnd = daysFrom(sit.endDate);
  if (daysToEnd === null || daysToEnd < 0 || daysToEnd > MAX_DAYS) return null;
  return isUpcomingAssignment(sit)
    ? { days: daysFrom(sit.startDate) ?? 0, label: texts.label.toGo }
    : { days: daysToEnd, label: texts.label.left };
}
