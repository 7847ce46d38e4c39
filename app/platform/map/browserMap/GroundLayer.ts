import L from 'leaflet';
import { BUFFER, EXTENT, type Label, loadOutlines, type Outlines } from './outlines';
import { drawRivers } from './rivers';
import { drawRoads } from './roads';
import { drawStreets, STREET_ZOOM, traceOutline } from './streets';
import { onTile, TILE, type Tile } from './tile';
import { TOWN_ZOOM } from './townRow';
import { loadTowns, type Town } from './towns';

const SEA = '#CBE4EC';
const SHALLOWS = '#DDEFF4';
export const LAND = '#F6F4EC';
const BUILT_UP = '#EBE5D8';
const BORDER = '#C4C1D2';
const NAME_COLOR = '#6E6C80';

/**
 * Each tile reaches so far over the next. Where a point isn't a whole number of pixels, two tiles that only touch let the
 * ground through as a faint line.
 */
const TILE_WITH_OVERLAP = TILE + 1;

/** From here on the points of the outlines lie so far apart that curves join them. */
const CURVED_ZOOM = 8;
/** From here on the rivers are wide enough to be seen. */
const RIVER_ZOOM = 9;
/** From here on a view may hold nothing but land: where no town is, the country is named. */
const INLAND_ZOOM = 7;

function trace(context: CanvasRenderingContext2D, ring: ArrayLike<number>, isCurved: boolean) {
  const at = (index: number) => (ring[index] / EXTENT) * TILE;
  /** Where the tile cuts an outline off, its corners stay. */
  const isCut = (index: number) =>
    [ring[index], ring[index + 1]].some((part) => part <= -BUFFER || part >= EXTENT + BUFFER);
  context.moveTo(at(0), at(1));
  for (let index = 2; index < ring.length; index += 2) {
    const [x, y] = [at(index), at(index + 1)];
    if (!isCurved || isCut(index) || index + 2 >= ring.length) {
      context.lineTo(x, y);
    } else {
      context.quadraticCurveTo(x, y, (x + at(index + 2)) / 2, (y + at(index + 3)) / 2);
    }
  }
}

/** Half the width of the longest names. */
const NAME_REACH = 128;

/** The towns that reach into a tile, in its points. */
function townsOn({ x, y, z }: L.Coords, towns: readonly Town[]): Town[] {
  const scale = 2 ** z;
  const isNear = (middle: number, tile: number, radius: number) =>
    Math.abs(middle * scale - (tile + 0.5) * TILE) < TILE / 2 + Math.max(radius * scale, NAME_REACH);
  return towns
    .filter((town) => town.zoom <= z && isNear(town.x, x, town.radius) && isNear(town.y, y, town.radius))
    .map((town) => ({
      ...town,
      ...onTile(town, { x, y, z }),
      radius: town.radius * scale,
    }));
}

function disc(context: CanvasRenderingContext2D, x: number, y: number, radius: number, color: string) {
  context.beginPath();
  context.arc(x, y, radius, 0, 2 * Math.PI);
  context.fillStyle = color;
  context.fill();
}

function drawHouses(context: CanvasRenderingContext2D, town: Town) {
  traceOutline(context, town);
  context.fill();
}

/** Parts of a city lie on the city, and roads cross its river. */
function drawGround(
  context: CanvasRenderingContext2D,
  tile: Tile,
  towns: readonly Town[],
  allTowns: readonly Town[],
) {
  context.fillStyle = BUILT_UP;
  for (const town of [...towns].sort((one, other) => other.radius - one.radius)) {
    if (tile.z >= STREET_ZOOM) drawStreets(context, town, tile.z);
    else drawHouses(context, town);
  }
  if (tile.z >= RIVER_ZOOM) drawRivers(context, tile, SEA);
  if (tile.z >= STREET_ZOOM) drawRoads(context, tile, allTowns);
}

function drawLand(
  context: CanvasRenderingContext2D,
  { tile }: Outlines,
  { x, y, z }: L.Coords,
  towns: readonly Town[],
  allTowns: readonly Town[],
) {
  context.fillStyle = SEA;
  context.fillRect(0, 0, TILE_WITH_OVERLAP, TILE_WITH_OVERLAP);
  context.beginPath();
  for (const country of tile(z, x, y)?.features ?? []) {
    if (country.type === 3) {
      for (const ring of country.geometry) trace(context, ring, z >= CURVED_ZOOM);
    }
  }
  context.lineJoin = 'round';
  context.lineWidth = 8;
  context.strokeStyle = SHALLOWS;
  context.stroke();
  context.fillStyle = LAND;
  context.fill('evenodd');
  context.lineWidth = 1;
  context.strokeStyle = BORDER;
  context.stroke();
  // Houses end at the shore.
  context.save();
  context.clip('evenodd');
  drawGround(context, { x, y, z }, towns, allTowns);
  context.restore();
}

function write(context: CanvasRenderingContext2D, name: string, x: number, y: number) {
  context.lineWidth = 3;
  context.strokeStyle = LAND;
  context.strokeText(name, x, y);
  context.fillStyle = NAME_COLOR;
  context.fillText(name, x, y);
}

/** A name that reaches into the next tile is drawn on both. */
function drawNames(context: CanvasRenderingContext2D, labels: readonly Label[], { x, y, z }: L.Coords) {
  const crs = L.CRS.EPSG3857;
  for (const { name, latitude, longitude, room } of labels) {
    const point = crs.latLngToPoint(L.latLng(latitude, longitude), z);
    const [left, top] = [point.x - x * TILE, point.y - y * TILE];
    const { width } = context.measureText(name);
    const isNear = Math.abs(left - TILE / 2) < (TILE + width) / 2 && Math.abs(top - TILE / 2) < TILE / 2 + 12;
    if (isNear && width < (room / 360) * crs.scale(z)) write(context, name, left, top);
  }
}

/** The name stands below the dot, since a pin rises above it. */
function drawTowns(context: CanvasRenderingContext2D, towns: readonly Town[]) {
  for (const { name, x, y } of towns) {
    disc(context, x, y, 4, LAND);
    disc(context, x, y, 2.5, NAME_COLOR);
    write(context, name, x, y + 13);
  }
}

function drawInland(context: CanvasRenderingContext2D, { tile }: Outlines, { x, y, z }: L.Coords) {
  const [country, other] = tile(z, x, y)?.features ?? [];
  // A tile in the middle of a country holds it as one square.
  const isWhole = country?.type === 3 && !other && country.geometry[0].length <= 10;
  if (isWhole && (x + y) % 2 === 0) write(context, String(country.tags?.name), TILE / 2, TILE / 2);
}

/** The ground of the browser's map, drawn here in place of a map service's tiles: land, borders and towns. */
export class GroundLayer extends L.GridLayer {
  protected override createTile(place: L.Coords, done: L.DoneCallback): HTMLElement {
    const canvas = document.createElement('canvas');
    const density = window.devicePixelRatio || 1;
    canvas.width = TILE_WITH_OVERLAP * density;
    canvas.height = TILE_WITH_OVERLAP * density;
    // Leaflet gives every tile the width and height of the grid.
    canvas.style.minWidth = canvas.style.minHeight = `${TILE_WITH_OVERLAP}px`;
    const context = canvas.getContext('2d');
    const tilesAround = 2 ** place.z;
    // The world repeats itself to the east and to the west.
    const x = ((place.x % tilesAround) + tilesAround) % tilesAround;
    const coords = { x, y: place.y, z: place.z } as L.Coords;
    Promise.all([loadOutlines(place.z), loadTowns(place.z)]).then(
      ([outlines, allTowns]) => {
        if (context) {
          context.scale(density, density);
          const towns = townsOn(coords, allTowns);
          drawLand(context, outlines, coords, towns, allTowns);
          context.font = '500 12px Poppins, Poppins-Regular, sans-serif';
          context.textAlign = 'center';
          context.textBaseline = 'middle';
          if (place.z < TOWN_ZOOM) drawNames(context, outlines.labels, coords);
          if (place.z >= INLAND_ZOOM && towns.length === 0) drawInland(context, outlines, coords);
          drawTowns(context, towns);
        }
        done(undefined, canvas);
      },
      (error) => done(error, canvas),
    );
    return canvas;
  }
}
