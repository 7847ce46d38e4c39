import { isUpcomingAssignment } from '../../../model/assignments';
import { daysFrom } from '../../../model/dates';
import type { Assignment } from '../../../model/records/assignments';
import { texts } from '../../../texts/texts';

/** Three figures don't fit beside the dates. */
const MOST_DAYS = 99;

/** The days until the sit begins, then until it ends; nothing once it is over, or while its end is far off. */
export function countdownOf(sit: Partial<Assignment>) {
  const toEnd = daysFrom(sit.endDate);
  if (toEnd === null || toEnd < 0 || toEnd > MOST_DAYS) return null;
  return isUpcomingAssignment(sit)
    ? { days: daysFrom(sit.startDate) ?? 0, label: texts.label.toGo }
    : { days: toEnd, label: texts.label.left };
}
