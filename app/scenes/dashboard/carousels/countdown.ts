import { daysFrom } from '../../../model/dates';
import type { DateRange, Side } from '../../../model/records/common';
import type { Template } from '../../../texts/Localization';
import { texts } from '../../../texts/texts';

type Phase = 'current' | 'upcoming';

const IN_WEEKS_ABOVE = 60;
const IN_MONTHS_ABOVE = 120;

function formatDaysUntil(day: string | undefined, inDays: Template, inWeeks: string, inMonths: string) {
  const days = daysFrom(day);
  // Sits that were stored on an earlier day may still be listed under the phase that they had then.
  if (days === null || days < 0) return '';
  if (days > IN_MONTHS_ABOVE) return texts.format(inMonths, Math.round(days / 30));
  if (days > IN_WEEKS_ABOVE) return texts.format(inWeeks, Math.round(days / 7));
  return texts.format(inDays, days);
}

/** The time until a sit begins or, once it has begun, until it ends. */
export function countdown(side: Side, phase: Phase, { startDate, endDate }: DateRange) {
  const { date } = texts;
  if (phase === 'upcoming')
    return formatDaysUntil(startDate, date.inNumDays, date.inNumWeeks, date.inNumMonths);
  return formatDaysUntil(
    endDate,
    side === 'owner' ? date.daysLeft : date.endsInDays,
    date.weeksLeft,
    date.monthsLeft,
  );
}
