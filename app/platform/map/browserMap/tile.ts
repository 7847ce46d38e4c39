/** The width and height of a tile, in points. */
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

/** Converts a point at zoom 0 to a point of a tile. */
export const onTile = (point: Point, { x, y, z }: Tile): Point => ({
  x: point.x * 2 ** z - x * TILE,
  y: point.y * 2 ** z - y * TILE,
});
