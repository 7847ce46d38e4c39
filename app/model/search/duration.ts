import { texts } from '../../texts/texts';
import { DurationInDays, DurationKeys } from '../enums';
import type { SitFilters } from './storedFilters';

export type Duration = SitFilters['durationInDays'];

/** The shortest and the longest sit, as indexes of `DurationInDays`. */
export type Stops = { start: number; end: number };

export const LAST_STOP = DurationInDays.length - 1;

/** The closest stop, because a search that was saved elsewhere may have any number of days. */
function nearestStop(days: number) {
  const distances = DurationInDays.slice(0, LAST_STOP).map((stop) => Math.abs(stop - days));
  return distances.indexOf(Math.min(...distances));
}

/** A limit of 0 days means no limit. */
export const stopsOf = (duration: Duration): Stops => ({
  start: duration?.minimum ? nearestStop(duration.minimum) : 0,
  end: duration?.maximum ? nearestStop(duration.maximum) : LAST_STOP,
});

export const stopLabel = (stop: number) => texts.scene.search.durationsFilter[DurationKeys[stop]];

export const rangeLabel = ({ start, end }: Stops) =>
  end === LAST_STOP ? `${stopLabel(start)}+` : `${stopLabel(start)} - ${stopLabel(end)}`;
