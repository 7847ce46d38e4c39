import { isUpcomingAssignment } from '../../../model/assignments';
import { daysFrom } from '../../../model/dates';
import type { Assignment } from '../../../model/records/assignments';
import { texts } from '../../../texts/texts';

/** Three digits don't fit beside the dates. */
const MAX_DAYS = 99;

/**
 * The days until the sit begins or, once it has begun, until it ends. Null if the sit is over, or if its end is too far
 * away.
 */
export function countdownOf(sit: Partial<Assignment>) {
  const daysToEnd = daysFrom(sit.endDate);
  if (daysToEnd === null || daysToEnd < 0 || daysToEnd > MAX_DAYS) return null;
  return isUpcomingAssignment(sit)
    ? { days: daysFrom(sit.startDate) ?? 0, label: texts.label.toGo }
    : { days: daysToEnd, label: texts.label.left };
}
