import { TOWN_ZOOM, type TownRow } from '../app/platform/map/browserMap/townRow';
import { kilometresBetween } from '../sandbox/marketplace/places';
import { quarters } from '../sandbox/marketplace/quarters';
import { isIn } from './drawing/svg';
import { ownTowns, worldTowns } from './gazetteer';

/** Chooses the towns whose names the browser's map shows at each zoom, so that no names overlap. */

interface Town {
  name: string;
  lat: number;
  lon: number;
  population: number;
}

const LAST_ZOOM = 13;

/** The smallest population at each of the first zooms. Smaller towns appear only later, even if there is room for them. */
const LEAST_POPULATION = [60_000, 25_000, 10_000];
/** The smallest population at all later zooms. Villages would double the size of the table. */
const SMALLEST = 3000;

/** In points, the space that a name needs. */
const LETTER_WIDTH = 7.5;
const MARGIN = 36;
const HEIGHT = 52;

const PEOPLE_A_SQUARE_KILOMETRE = 5000;
const SAME_TOWN_KILOMETRES = 5;

const isQuarter = ({ name, lat, lon }: Town) =>
  isIn(quarters)(name) && kilometresBetween({ lat, lon }, quarters[name]) < SAME_TOWN_KILOMETRES;

/** The sandbox's towns come first, so that each of its pins is in a place with a name. */
function byImportance(): { first: Town[]; others: Town[] } {
  const own = ownTowns();
  const replaced = new Set<Town | undefined>(own.map(({ same }) => same));
  const first = own.map(({ place: { name, coordinates }, same }) => ({
    name,
    ...coordinates,
    population: same?.population ?? 1000,
  }));
  return {
    first: first.sort((a, b) => b.population - a.population),
    others: worldTowns().filter((town) => !replaced.has(town) && !isQuarter(town)),
  };
}

/** Returns a function that reserves space for a name at one zoom, and returns whether there was any. */
function createSpaceReserver(zoom: number) {
  const size = 256 * 2 ** zoom;
  const CELL = 512;
  const cells = new Map<number, { x: number; y: number; reach: number }[]>();
  const cellOf = (x: number, y: number) => Math.floor(x / CELL) * size + Math.floor(y / HEIGHT);
  return ({ name, lat, lon }: Town): boolean => {
    const x = (lon / 360 + 0.5) * size;
    const y = (0.5 - Math.atanh(Math.sin((lat * Math.PI) / 180)) / (2 * Math.PI)) * size;
    const reach = (name.length * LETTER_WIDTH + MARGIN) / 2;
    const isInTheWay = (other: { x: number; y: number; reach: number }) =>
      Math.abs(other.y - y) < HEIGHT && Math.abs(other.x - x) < other.reach + reach;
    for (const across of [x, x - CELL, x + CELL]) {
      for (const down of [y, y - HEIGHT, y + HEIGHT]) {
        if (cells.get(cellOf(across, down))?.some(isInTheWay)) return false;
      }
    }
    cells.set(cellOf(x, y), [...(cells.get(cellOf(x, y)) ?? []), { x, y, reach }]);
    return true;
  };
}

/** From this zoom on, the parts of cities in which the sandbox has homes come before others. */
const QUARTER_ZOOM = 11;
const PEOPLE_IN_A_QUARTER = 30_000;

const sandboxQuarters = Object.entries(quarters).map(([name, coordinates]) => ({
  name,
  ...coordinates,
  population: PEOPLE_IN_A_QUARTER,
}));

const rounded = (value: number, digits: number) => Number(value.toFixed(digits));

/** A name that has appeared stays at every closer zoom. */
export function townRows(lastZoom = LAST_ZOOM): TownRow[] {
  const { first, others } = byImportance();
  const zooms = new Map<Town, number>();
  for (let zoom = TOWN_ZOOM; zoom <= lastZoom; zoom += 1) {
    const least = LEAST_POPULATION[zoom - TOWN_ZOOM] ?? SMALLEST;
    const reserve = createSpaceReserver(zoom);
    for (const town of zooms.keys()) reserve(town);
    const parts = zoom < QUARTER_ZOOM ? [] : sandboxQuarters;
    for (const town of [...first, ...parts, ...others.filter(({ population }) => population >= least)]) {
      if (!zooms.has(town) && reserve(town)) zooms.set(town, zoom);
    }
  }
  return [...zooms].map(([{ name, lat, lon, population }, zoom]) => {
    const radius = Math.sqrt(population / PEOPLE_A_SQUARE_KILOMETRE / Math.PI);
    return [name, rounded(lat, 3), rounded(lon, 3), rounded(radius, 1), zoom];
  });
}
