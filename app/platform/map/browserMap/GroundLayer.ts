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
 * Each tile overlaps the next by one point. If they only touched, a faint line would show between them on screens where a
 * point isn't a whole number of pixels.
 */
const TILE_WITH_OVERLAP = TILE + 1;

/** From this zoom on, the points of an outline are so far apart that it is drawn as a curve. */
const CURVED_ZOOM = 8;
/** From this zoom on, rivers are wide enough to be seen. */
const RIVER_ZOOM = 9;
/** From this zoom on, a view may show nothing but land. Tiles without towns then show the country's name. */
const INLAND_ZOOM = 7;

function trace(context: CanvasRenderingContext2D, ring: ArrayLike<number>, isCurved: boolean) {
  const at = (index: number) => (ring[index] / EXTENT) * TILE;
  /** Whether the edge of the tile cuts the outline at this point. Such corners aren't rounded. */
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

/** Half the width of the longest names, in points. */
const NAME_REACH = 128;

/** The towns whose houses or name reach into a tile, with their position and radius in points of that tile. */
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

function drawDisc(context: CanvasRenderingContext2D, x: number, y: number, radius: number, color: string) {
  context.beginPath();
  context.arc(x, y, radius, 0, 2 * Math.PI);
  context.fillStyle = color;
  context.fill();
}

function drawHouses(context: CanvasRenderingContext2D, town: Town) {
  traceOutline(context, town);
  context.fill();
}

/**
 * Draws built-up areas, streets, rivers and roads. Large towns come first, because the districts of a city are smaller towns
 * that must cover it. Roads come last, because they cross the rivers.
 */
function drawOnLand(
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
  // Towns end at the coast.
  context.save();
  context.clip('evenodd');
  drawOnLand(context, { x, y, z }, towns, allTowns);
  context.restore();
}

function drawText(context: CanvasRenderingContext2D, name: string, x: number, y: number) {
  context.lineWidth = 3;
  context.strokeStyle = LAND;
  context.strokeText(name, x, y);
  context.fillStyle = NAME_COLOR;
  context.fillText(name, x, y);
}

/** A name that reaches into the next tile is drawn on both. */
function drawCountryNames(
  context: CanvasRenderingContext2D,
  labels: readonly Label[],
  { x, y, z }: L.Coords,
) {
  const crs = L.CRS.EPSG3857;
  for (const { name, latitude, longitude, room } of labels) {
    const point = crs.latLngToPoint(L.latLng(latitude, longitude), z);
    const [left, top] = [point.x - x * TILE, point.y - y * TILE];
    const { width } = context.measureText(name);
    const isNear = Math.abs(left - TILE / 2) < (TILE + width) / 2 && Math.abs(top - TILE / 2) < TILE / 2 + 12;
    if (isNear && width < (room / 360) * crs.scale(z)) drawText(context, name, left, top);
  }
}

/** The name is below the dot, because the space above it is covered if a marker stands there. */
function drawTownNames(context: CanvasRenderingContext2D, towns: readonly Town[]) {
  for (const { name, x, y } of towns) {
    drawDisc(context, x, y, 4, LAND);
    drawDisc(context, x, y, 2.5, NAME_COLOR);
    drawText(context, name, x, y + 13);
  }
}

function drawInlandCountryName(context: CanvasRenderingContext2D, { tile }: Outlines, { x, y, z }: L.Coords) {
  const [country, other] = tile(z, x, y)?.features ?? [];
  // In a tile that lies wholly within one country, the country's outline is a single square.
  const isWhole = country?.type === 3 && !other && country.geometry[0].length <= 10;
  if (isWhole && (x + y) % 2 === 0) drawText(context, String(country.tags?.name), TILE / 2, TILE / 2);
}

/**
 * The background of the browser's map: land, borders and towns. They are drawn here instead of loading the tiles of a map
 * service.
 */
export class GroundLayer extends L.GridLayer {
  protected override createTile(place: L.Coords, done: L.DoneCallback): HTMLElement {
    const canvas = document.createElement('canvas');
    const density = window.devicePixelRatio || 1;
    canvas.width = TILE_WITH_OVERLAP * density;
    canvas.height = TILE_WITH_OVERLAP * density;
    // Leaflet sets the size of each tile to that of the grid, without the overlap.
    canvas.style.minWidth = canvas.style.minHeight = `${TILE_WITH_OVERLAP}px`;
    const context = canvas.getContext('2d');
    const tilesAround = 2 ** place.z;
    // The map repeats the world to the east and to the west.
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
          if (place.z < TOWN_ZOOM) drawCountryNames(context, outlines.labels, coords);
          if (place.z >= INLAND_ZOOM && towns.length === 0) drawInlandCountryName(context, outlines, coords);
          drawTownNames(context, towns);
        }
        done(undefined, canvas);
      },
      (error) => done(error, canvas),
    );
    return canvas;
  }
}
