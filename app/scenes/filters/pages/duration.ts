import { DurationInDays, DurationKeys } from '../../../model/enums';
import { type Duration, LAST_STOP, type Stops, stopsOf } from '../../../model/search/duration';

export const CURVE_HEIGHT = 40;
/** The height of the bar for a length without any sits. */
const STUB_HEIGHT = 5;

/**
 * Returns the duration filter for the positions of the handles. A bound whose handle has not moved stays as it is, even if
 * it is absent. With both handles at their ends there is no duration filter at all, because even a filter without bounds
 * would exclude the homes without open dates.
 */
export function durationAt({ start, end }: Stops, duration: Duration): Duration {
  if (start === 0 && end === LAST_STOP) return undefined;
  const before = stopsOf(duration);
  return {
    ...duration,
    ...(start !== before.start && { minimum: DurationInDays[start] }),
    ...(end !== before.end && { maximum: DurationInDays[end] }),
  };
}

type Bucket = { slug: string; count: number };
const NO_SITS = DurationKeys.map((slug) => ({ slug, count: 0 }));

export function barHeights(buckets: readonly Bucket[] = NO_SITS) {
  const counts = buckets
    .filter(({ slug }) => DurationKeys.some((key) => key === slug))
    .map(({ count }) => count);
  const most = Math.max(...counts);
  return counts.map((count) => Math.floor((count / most) * CURVE_HEIGHT) || STUB_HEIGHT);
}

/**
 * Moves a handle by a number of stops. Handles may meet but not cross. Once they have met, the direction decides which of
 * them moves. The last stop means "no limit", so the first handle can't reach it.
 */
export function moveHandle({ start, end }: Stops, handle: keyof Stops, by: number): Stops {
  const isStart = start === end ? by < 0 : handle === 'start';
  return isStart
    ? { start: Math.max(0, Math.min(start + by, end, LAST_STOP - 1)), end }
    : { start, end: Math.max(start, Math.min(end + by, LAST_STOP)) };
}
