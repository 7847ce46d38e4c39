import { TILE } from './tile';
import type { Town } from './towns';

/**
 * Draws invented streets, because the map data has none. They are computed from the town's name alone, so they are the same
 * at every visit. The districts of a city are towns too, so each has streets that run in its own direction.
 */

/** From this zoom on, towns have streets and parks. Below it, they are a name and a plain area. */
export const STREET_ZOOM = 11;

export const STREET = '#FFFFFF';
const PARK = '#D9E9CF';

/** The distance between two streets at `BLOCK_ZOOM`, in points. */
const BLOCK = 30;
const BLOCK_ZOOM = 13;
/** The length of a park's sides in blocks, and the share of blocks at which a park begins. */
const PARK_BLOCKS = 2;
const PARK_SHARE = 0.022;
/** One in this many streets is wide. */
const WIDE_STREET = 8;

/** Returns a number between 0 and 1, always the same for the same arguments. */
export function pseudoRandom(a: number, b: number, seed: number) {
  const wave = Math.sin(a * 127.1 + b * 311.7 + seed * 74.7) * 43758.5453;
  return wave - Math.floor(wave);
}

export const seedOf = ({ name }: Town) =>
  [...name].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 9973, 7);

/** Traces the edge of a town's houses. It is uneven, because a circle would look like the radius of a search. */
export function traceOutline(context: CanvasRenderingContext2D, { name, x, y, radius }: Town) {
  const rotation = name.length + name.charCodeAt(0);
  context.beginPath();
  for (let angle = 0; angle < 2 * Math.PI; angle += 0.04) {
    const waves = [3, 5, 8, 13].reduce(
      (sum, count) => sum + Math.sin(count * (angle + rotation * count)) / count,
      0,
    );
    const reach = radius * (0.8 + 0.27 * waves);
    context.lineTo(x + reach * Math.cos(angle), y + reach * Math.sin(angle));
  }
  context.closePath();
}

/** The middle of the tile relative to the town, along the directions of the town's streets. */
function middleFrom({ x, y }: Town, rotation: number): [across: number, down: number] {
  const [right, below] = [TILE / 2 - x, TILE / 2 - y];
  return [
    right * Math.cos(rotation) + below * Math.sin(rotation),
    below * Math.cos(rotation) - right * Math.sin(rotation),
  ];
}

/** Draws the part of a town's streets and parks that lies in the tile. */
export function drawStreets(context: CanvasRenderingContext2D, town: Town, zoom: number) {
  const seed = seedOf(town);
  const rotation = (seed % 90) * (Math.PI / 180);
  const block = BLOCK * 2 ** (zoom - BLOCK_ZOOM);
  // At lower zooms some streets are left out, so that the others don't get too close together.
  const step = 2 ** (BLOCK_ZOOM - zoom);
  const reach = Math.ceil(TILE / Math.SQRT2 / block) + PARK_BLOCKS;
  const [across, down] = middleFrom(town, rotation).map((at) => Math.round(at / block / step) * step);
  const xOf = (street: number) => (street + pseudoRandom(street, 0, seed) / 2) * block;
  const yOf = (street: number) => (street + pseudoRandom(street, 1, seed) / 2) * block;
  const forEachBlock = (visit: (nth: number) => void, by = step) => {
    for (let nth = -Math.ceil(reach / by) * by; nth <= reach; nth += by) visit(nth);
  };

  context.save();
  traceOutline(context, town);
  context.fill();
  context.strokeStyle = STREET;
  context.lineWidth = zoom - 9;
  context.stroke();
  context.clip();
  context.translate(town.x, town.y);
  context.rotate(rotation);
  context.fillStyle = PARK;
  forEachBlock((nthAcross) => {
    forEachBlock((nthDown) => {
      const [column, row] = [across + nthAcross, down + nthDown];
      if (pseudoRandom(column, row, seed + 3) > PARK_SHARE) return;
      const [x, y] = [xOf(column), yOf(row)];
      context.fillRect(x, y, xOf(column + PARK_BLOCKS) - x, yOf(row + PARK_BLOCKS) - y);
    }, 1);
  }, 1);
  const drawStreet = (street: number, draw: () => void) => {
    context.beginPath();
    draw();
    context.lineWidth = (zoom - 9) * (street % WIDE_STREET === 0 ? 0.8 : 0.4);
    context.stroke();
  };
  forEachBlock((nth) => {
    const [x, y] = [xOf(across + nth), yOf(down + nth)];
    drawStreet(across + nth, () => {
      context.moveTo(x, yOf(down - reach));
      context.lineTo(x, yOf(down + reach));
    });
    drawStreet(down + nth, () => {
      context.moveTo(xOf(across - reach), y);
      context.lineTo(xOf(across + reach), y);
    });
  });
  context.restore();
}
