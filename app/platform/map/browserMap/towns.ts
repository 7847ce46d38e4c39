import L from 'leaflet';
import { LAST_COARSE_ZOOM, TOWN_ZOOM, type TownRow } from './townRow';

/** `x`, `y` and `radius` are in points at zoom 0. */
export type Town = { name: string; x: number; y: number; radius: number; zoom: number };

const EARTH_CIRCUMFERENCE = 40_075;

export const projectPoint = (latitude: number, longitude: number) =>
  L.CRS.EPSG3857.latLngToPoint(L.latLng(latitude, longitude), 0);

/** The length of a kilometre at a latitude, in points at zoom 0. */
export const pointsPerKilometre = (latitude: number) =>
  L.CRS.EPSG3857.scale(0) / (EARTH_CIRCUMFERENCE * Math.cos((latitude * Math.PI) / 180));

function townOf([name, latitude, longitude, kilometres, zoom]: TownRow): Town {
  const { x, y } = projectPoint(latitude, longitude);
  return { name, x, y, radius: kilometres * pointsPerKilometre(latitude), zoom };
}

/** Each table is a separate script, loaded when the map first needs it. */
const tables = { coarse: () => import('./coarseTowns'), fine: () => import('./fineTowns') };

const cache: { [detail in keyof typeof tables]?: Promise<Town[]> } = {};

export async function loadTowns(zoom: number): Promise<Town[]> {
  if (zoom < TOWN_ZOOM) return [];
  const detail = zoom <= LAST_COARSE_ZOOM ? 'coarse' : 'fine';
  cache[detail] ??= tables[detail]().then(({ rows }) => rows.map(townOf));
  return cache[detail];
}
