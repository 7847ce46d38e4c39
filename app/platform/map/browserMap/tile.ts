/** Points along each edge of a tile. */
export const TILE = 256;

export interface Tile {
  x: number;
  y: number;
  z: number;
}

interface Point {
  x: number;
  y: number;
}

/** A point of zoom 0 in the points of a tile. */
export const onTile = (point: Point, { x, y, z }: Tile): Point => ({
  x: point.x * 2 ** z - x * TILE,
  y: point.y * 2 ** z - y * TILE,
});
