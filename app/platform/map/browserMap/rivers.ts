/*
 * Strokes rivers onto a tile's canvas from short lists of coordinates. `drawRivers` converts the
 * whole course of each river to the tile's own points and strokes it as one path, without checking
 * whether it comes near the tile. The canvas drops what lies outside. Neighbouring tiles get the
 * same curve, so a river continues across their edges.
 */
import { onTile, type Tile } from './tile';
import { pointsPerKilometre, projectPoint } from './towns';

interface River {
  /** The width of the river. */
  kilometres: number;
  /**
   * Points are joined in this order. The first one's latitude also sets the width of the whole
   * river, so the list can't be empty.
   */
  course: readonly (readonly [latitude: number, longitude: number])[];
}

/** The outlines of countries contain no rivers. These two help people to find their way around a city. */
const rivers: readonly River[] = [
  // The Thames through London.
  {
    kilometres: 0.24,
    course: [
      [51.39, -0.31],
      [51.415, -0.31],
      [51.445, -0.32],
      [51.463, -0.302],
      [51.485, -0.29],
      [51.47, -0.258],
      [51.488, -0.232],
      [51.468, -0.213],
      [51.464, -0.19],
      [51.481, -0.174],
      [51.483, -0.15],
      [51.486, -0.126],
      [51.501, -0.122],
      [51.51, -0.108],
      [51.508, -0.088],
      [51.504, -0.072],
      [51.502, -0.055],
      [51.508, -0.034],
      [51.496, -0.03],
      [51.485, -0.016],
      [51.486, -0.002],
      [51.505, -0.002],
      [51.506, 0.006],
      [51.493, 0.02],
      [51.496, 0.06],
      [51.51, 0.09],
      [51.51, 0.13],
      [51.49, 0.18],
      [51.468, 0.24],
      [51.455, 0.32],
      [51.46, 0.42],
      [51.5, 0.5],
    ],
  },
  // The Seine through Paris.
  {
    kilometres: 0.14,
    course: [
      [48.74, 2.41],
      [48.78, 2.412],
      [48.815, 2.403],
      [48.836, 2.376],
      [48.846, 2.364],
      [48.853, 2.349],
      [48.859, 2.334],
      [48.863, 2.318],
      [48.864, 2.3],
      [48.857, 2.288],
      [48.845, 2.275],
      [48.832, 2.262],
      [48.823, 2.238],
      [48.828, 2.22],
      [48.848, 2.222],
      [48.872, 2.228],
      [48.888, 2.252],
      [48.903, 2.278],
      [48.918, 2.31],
      [48.94, 2.34],
      [48.952, 2.32],
      [48.944, 2.25],
      [48.915, 2.2],
      [48.885, 2.16],
      [48.87, 2.135],
      [48.9, 2.11],
      [48.94, 2.14],
      [48.985, 2.17],
    ],
  },
];

/** Draws smooth curves, which pass through the midpoints between neighbouring points of the course. */
export function drawRivers(context: CanvasRenderingContext2D, tile: Tile, color: string) {
  context.strokeStyle = color;
  context.lineCap = 'round';
  for (const { kilometres, course } of rivers) {
    const points = course.map(([latitude, longitude]) => onTile(projectPoint(latitude, longitude), tile));
    context.beginPath();
    // No `moveTo` is needed: on an empty path, the canvas starts a curve at its control point,
    // here the first point of the course. The last point has no successor and takes its own place
    // as `next`, so the line ends exactly there.
    points.forEach(({ x, y }, nth) => {
      const next = points[nth + 1] ?? { x, y };
      context.quadraticCurveTo(x, y, (x + next.x) / 2, (y + next.y) / 2);
    });
    // Above the minimum of 2 points, the width doubles with each zoom level.
    context.lineWidth = Math.max(2, kilometres * pointsPerKilometre(course[0][0]) * 2 ** tile.z);
    context.stroke();
  }
}
