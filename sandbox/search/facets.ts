import { daysBetween } from '../marketplace/clock';
import type { Coordinates } from '../marketplace/places';
import type { Sit } from '../marketplace/records';

const BASE32 = '0123456789bcdefghjkmnpqrstuvwxyz';

/** The cell of a point, as many characters long as it is to be small. */
export const geohash = ({ lat, lon }: Coordinates, length: number): string => {
  const halves = { lon: [-180, 180], lat: [-90, 90] } as Record<'lon' | 'lat', [number, number]>;
  let hash = '';
  let bits = 0;
  for (let bit = 0; bit < length * 5; bit += 1) {
    const axis = bit % 2 === 0 ? 'lon' : 'lat';
    const [low, high] = halves[axis];
    const middle = (low + high) / 2;
    const isUpper = (axis === 'lon' ? lon : lat) > middle;
    halves[axis] = isUpper ? [middle, high] : [low, middle];
    bits = bits * 2 + (isUpper ? 1 : 0);
    if (bit % 5 === 4) {
      hash += BASE32[bits];
      bits = 0;
    }
  }
  return hash;
};

interface Bucket {
  slug: string;
  count: number;
  coordinates?: Coordinates;
}

const mean = (values: number[]) => values.reduce((sum, value) => sum + value, 0) / values.length;

/** How many places lie in each cell of the map, and where the middle of them is. */
export const cells = (places: Coordinates[], length: number): Bucket[] => {
  const byCell = new Map<string, Coordinates[]>();
  for (const coordinates of places) {
    const slug = geohash(coordinates, length);
    byCell.set(slug, [...(byCell.get(slug) ?? []), coordinates]);
  }
  return [...byCell].map(([slug, points]) => ({
    slug,
    count: points.length,
    coordinates: { lat: mean(points.map(({ lat }) => lat)), lon: mean(points.map(({ lon }) => lon)) },
  }));
};

/** The longest sit that each step of the duration filter holds, in days. */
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
  const slugs = sits.map((sit) => DURATIONS.find(([, longest]) => durationOf(sit) <= longest)?.[0]);
  return DURATIONS.map(([slug]) => ({ slug, count: slugs.filter((one) => one === slug).length }));
};
