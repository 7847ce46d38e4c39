import type { Coordinates } from './records/common';

/*
 * A geohash names a cell of the globe. Each character stands for five bits. The bits alternately halve the longitudes
 * and the latitudes, and a 1 keeps the upper half.
 */
const ALPHABET = '0123456789bcdefghjkmnpqrstuvwxyz';
const BITS = [16, 8, 4, 2, 1];

export type Cell = { sw: Coordinates; ne: Coordinates };

/**
 * Halves the globe `count` times. `isUpper` gets the value at which the rest is divided, and chooses the half to keep.
 */
function halve(count: number, isUpper: (step: number, axis: keyof Coordinates, middle: number) => boolean) {
  const cell: Cell = { sw: { lat: -90, lon: -180 }, ne: { lat: 90, lon: 180 } };
  for (let step = 0; step < count; step += 1) {
    const axis = step % 2 === 0 ? 'lon' : 'lat';
    const middle = (cell.sw[axis] + cell.ne[axis]) / 2;
    cell[isUpper(step, axis, middle) ? 'sw' : 'ne'][axis] = middle;
  }
  return cell;
}

/** Null for a text that is no geohash. */
export function getBounds(geohash: string | null | undefined): Cell | null {
  const digits = [...(geohash ?? '').toLowerCase()].map((character) => ALPHABET.indexOf(character));
  if (digits.length === 0 || digits.includes(-1)) return null;
  const bits = digits.flatMap((digit) => BITS.map((bit) => (digit & bit) > 0));
  return halve(bits.length, (step) => bits[step]);
}

/** A point on a dividing line lies in the southern or western cell. */
export function encode(lat: number, lon: number, precision?: number): string {
  const point = { lat, lon };
  const digits = Array<number>(precision || 12).fill(0);
  halve(digits.length * BITS.length, (step, axis, middle) => {
    const isUpper = point[axis] > middle;
    if (isUpper) digits[Math.floor(step / BITS.length)] += BITS[step % BITS.length];
    return isUpper;
  });
  return digits.map((digit) => ALPHABET[digit]).join('');
}

/** The centre of the cell, with no more decimals than its size justifies. */
export function decode(geohash: string | null | undefined): Coordinates {
  const cell = getBounds(geohash);
  if (!cell) return { lat: 0, lon: 0 };
  const middle = (low: number, high: number) =>
    Number(((low + high) / 2).toFixed(Math.floor(2 - Math.log10(high - low))));
  return { lat: middle(cell.sw.lat, cell.ne.lat), lon: middle(cell.sw.lon, cell.ne.lon) };
}

const STEPS = { n: [1, 0], s: [-1, 0], e: [0, 1], w: [0, -1] } as const;

/** The neighbouring cell of the same size. Beyond an edge of the map it is the one at the opposite edge. */
export function findNeighbour(geohash: string, direction: keyof typeof STEPS): string {
  const cell = getBounds(geohash);
  if (!cell) return '';
  const beside = (axis: keyof Coordinates, steps: number, limit: number) => {
    const middle = cell.sw[axis] + (cell.ne[axis] - cell.sw[axis]) * (steps + 0.5);
    return ((middle + 3 * limit) % (2 * limit)) - limit;
  };
  const [up, right] = STEPS[direction];
  return encode(beside('lat', up, 90), beside('lon', right, 180), geohash.length);
}

/** The cell `c` and the eight around it. With `asList` they are in rows from north-west to south-east. */
export function findNeighbours(c: string, asList = false) {
  const [n, s] = [findNeighbour(c, 'n'), findNeighbour(c, 's')];
  const [nw, w, sw] = [n, c, s].map((cell) => findNeighbour(cell, 'w'));
  const [ne, e, se] = [n, c, s].map((cell) => findNeighbour(cell, 'e'));
  const cells = { nw, n, ne, w, c, e, sw, s, se };
  return asList ? Object.values(cells) : cells;
}
