import { pseudoRandom, STREET, seedOf } from './streets';
import { onTile, TILE, type Tile } from './tile';
import type { Town } from './towns';

/** Draws invented roads between towns, because the map data has none. */

type Road = readonly [west: Town, east: Town];

const ROADSIDE = '#DDD6C6';

/** The size of the grid cells by which towns are found, in points at zoom 0. */
const CELL = 0.04;
/** Neighbours are searched within these distances, in cells, until at least `ENOUGH` are found. */
const REACHES = [1, 2, 4, 8];
const ENOUGH = 8;
const LONGEST_ROAD = CELL * Math.max(...REACHES);

/** A number, because strings as keys would take most of the drawing time. */
const cellAt = (column: number, row: number) => column * 0x10000 + row;

const distance = (one: Town, other: Town) => Math.hypot(one.x - other.x, one.y - other.y);

/** Finds towns by their grid cell, and caches the roads of each town. */
class Network {
  private readonly cells = new Map<number, Town[]>();
  private readonly roads = new Map<Town, Road[]>();

  constructor(towns: readonly Town[]) {
    for (const town of towns) {
      const cell = cellAt(Math.floor(town.x / CELL), Math.floor(town.y / CELL));
      const others = this.cells.get(cell);
      if (others) others.push(town);
      else this.cells.set(cell, [town]);
    }
  }

  within(left: number, top: number, right: number, bottom: number): Town[] {
    const found: Town[] = [];
    for (let x = Math.floor(left / CELL); x <= right / CELL; x += 1) {
      for (let y = Math.floor(top / CELL); y <= bottom / CELL; y += 1) {
        found.push(...(this.cells.get(cellAt(x, y)) ?? []));
      }
    }
    return found;
  }

  private neighbours(town: Town): Town[] {
    const { x, y } = town;
    for (const reach of REACHES.map((cells) => cells * CELL)) {
      const found = this.within(x - reach, y - reach, x + reach, y + reach).filter(
        (other) => other !== town && distance(town, other) < reach,
      );
      if (found.length >= ENOUGH || reach === LONGEST_ROAD) return found;
    }
    return [];
  }

  /** Returns a road to each neighbour, unless another town lies nearer to both. */
  roadsFrom(town: Town): Road[] {
    const known = this.roads.get(town);
    if (known) return known;
    const others = this.neighbours(town).sort((one, other) => distance(town, one) - distance(town, other));
    const roads = others
      .filter((other, nth) =>
        others.slice(0, nth).every((between) => distance(between, other) >= distance(town, other)),
      )
      .map((other): Road => (town.x < other.x ? [town, other] : [other, town]));
    this.roads.set(town, roads);
    return roads;
  }
}

const networks = new WeakMap<readonly Town[], Network>();

function networkOf(towns: readonly Town[]): Network {
  const network = networks.get(towns) ?? new Network(towns);
  networks.set(towns, network);
  return network;
}

function addRoad(context: CanvasRenderingContext2D, tile: Tile, [west, east]: Road) {
  const [start, end] = [onTile(west, tile), onTile(east, tile)];
  const bend = (pseudoRandom(seedOf(west), seedOf(east), 1) - 0.5) / 2;
  context.moveTo(start.x, start.y);
  context.quadraticCurveTo(
    (start.x + end.x) / 2 - (end.y - start.y) * bend,
    (start.y + end.y) / 2 + (end.x - start.x) * bend,
    end.x,
    end.y,
  );
}

export function drawRoads(context: CanvasRenderingContext2D, tile: Tile, towns: readonly Town[]) {
  const size = TILE / 2 ** tile.z;
  const [left, top] = [tile.x * size, tile.y * size];
  const network = networkOf(towns);
  const around = network.within(
    left - LONGEST_ROAD,
    top - LONGEST_ROAD,
    left + size + LONGEST_ROAD,
    top + size + LONGEST_ROAD,
  );
  context.beginPath();
  for (const road of new Set(around.flatMap((town) => network.roadsFrom(town)))) addRoad(context, tile, road);
  context.lineCap = 'round';
  context.strokeStyle = ROADSIDE;
  context.lineWidth = tile.z - 6.5;
  context.stroke();
  context.strokeStyle = STREET;
  context.lineWidth = tile.z - 8;
  context.stroke();
}
