/*
 * Counts search results for the map and for the duration filter. `cells` groups coordinates by
 * geohash and leaves out empty cells, while `durations` sorts sits into fixed steps and reports
 * each step, also with a count of 0.
 */
import { encode } from '../../app/model/geohash';
import { daysBetween } from '../marketplace/clock';
import type { Coordinates } from '../marketplace/places';
import type { Sit } from '../marketplace/records';

interface Bucket {
  slug: string;
  count: number;
  coordinates?: Coordinates;
}

/**
 * An empty array would give NaN, but a cell exists only once it has a point.
 */
const mean = (values: number[]) => values.reduce((sum, value) => sum + value, 0) / values.length;

/** The number of places in each cell of the map, and their centre. */
export const cells = (places: Coordinates[], length: number): Bucket[] => {
  const byCell = new Map<string, Coordinates[]>();
  for (const coordinates of places) {
    const slug = encode(coordinates.lat, coordinates.lon, length);
    byCell.set(slug, [...(byCell.get(slug) ?? []), coordinates]);
  }
  return [...byCell].map(([slug, points]) => ({
    slug,
    count: points.length,
    coordinates: { lat: mean(points.map(({ lat }) => lat)), lon: mean(points.map(({ lon }) => lon)) },
  }));
};

/** The longest sit of each step of the duration filter, in days. */
const DURATIONS = [
  ['no-limit', 1],
  ['3-days', 3],
  ['4-7-days', 7],
  ['1-2-weeks', 14],
  ['2-4-weeks', 28],
  ['1-6-months', 168],
  ['6-months', Number.POSITIVE_INFINITY],
] as const;

export const durationOf = ({ startDate, endDate }: Sit): number => daysBetween(startDate, endDate);

export const durations = (sits: Sit[]): Bucket[] => {
  // Takes the first step that is long enough, so the steps must stay in ascending order: 5 days is
  // over 1 and 3 but within 7, which gives "4-7-days".
  const slugs = sits.map((sit) => DURATIONS.find(([, longest]) => durationOf(sit) <= longest)?.[0]);
  return DURATIONS.map(([slug]) => ({ slug, count: slugs.filter((one) => one === slug).length }));
};
