import { TILE } from './tile';
import type { Town } from './towns';

/**
 * Streets of our own, since none can be had as data. They follow from a town's name alone, so that each visit finds the
 * same ones, and each part of a city has streets that run their own way.
 */

/** From here on a city is more than a name and a patch. */
export const STREET_ZOOM = 11;

export const STREET = '#FFFFFF';
const PARK = '#D9E9CF';

/** Points between two streets, at the closest zoom. */
const BLOCK = 30;
const BLOCK_ZOOM = 13;
/** Blocks along each side of a park, and how many blocks are the corner of one. */
const PARK_BLOCKS = 2;
const PARK_SHARE = 0.022;
/** Every so many streets one is wide. */
const WIDE_STREET = 8;

/** Between 0 and 1, the same for the same numbers. */
export function pseudoRandom(a: number, b: number, seed: number) {
  const wave = Math.sin(a * 127.1 + b * 311.7 + seed * 74.7) * 43758.5453;
  return wave - Math.floor(wave);
}

export const seedOf = ({ name }: Town) =>
  [...name].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 9973, 7);

/** The edge of a town's houses. It is uneven: a circle would look like the reach of a search. */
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

/** The tile's middle as seen from a town whose streets are turned by that angle. */
function middleFrom({ x, y }: Town, rotation: number): [across: number, down: number] {
  const [right, below] = [TILE / 2 - x, TILE / 2 - y];
  return [
    right * Math.cos(rotation) + below * Math.sin(rotation),
    below * Math.cos(rotation) - right * Math.sin(rotation),
  ];
}

/** The streets and parks of a town, or of a part of a city, where they cross the tile. */
export function drawStreets(context: CanvasRenderingContext2D, town: Town, zoom: number) {
  const seed = seedOf(town);
  const rotation = (seed % 90) * (Math.PI / 180);
  const block = BLOCK * 2 ** (zoom - BLOCK_ZOOM);
  // From further away some are left out, so that the others stay as far apart.
  const step = 2 ** (BLOCK_ZOOM - zoom);
  const reach = Math.ceil(TILE / Math.SQRT2 / block) + PARK_BLOCKS;
  const [across, down] = middleFrom(town, rotation).map((at) => Math.round(at / block / step) * step);
  const xOf = (street: number) => (street + pseudoRandom(street, 0, seed) / 2) * block;
  const yOf = (street: number) => (street + pseudoRandom(street, 1, seed) / 2) * block;
  const each = (visit: (nth: number) => void, by = step) => {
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
  each((nthAcross) => {
    each((nthDown) => {
      const [column, row] = [across + nthAcross, down + nthDown];
      if (pseudoRandom(column, row, seed + 3) > PARK_SHARE) return;
      const [x, y] = [xOf(column), yOf(row)];
      context.fillRect(x, y, xOf(column + PARK_BLOCKS) - x, yOf(row + PARK_BLOCKS) - y);
    }, 1);
  }, 1);
  const pave = (street: number, draw: () => void) => {
    context.beginPath();
    draw();
    context.lineWidth = (zoom - 9) * (street % WIDE_STREET === 0 ? 0.8 : 0.4);
    context.stroke();
  };
  each((nth) => {
    const [x, y] = [xOf(across + nth), yOf(down + nth)];
    pave(across + nth, () => {
      context.moveTo(x, yOf(down - reach));
      context.lineTo(x, yOf(down + reach));
    });
    pave(down + nth, () => {
      context.moveTo(xOf(across - reach), y);
      context.lineTo(xOf(across + reach), y);
    });
  });
  context.restore();
}
