/*
 * Checks which roads `drawRoads` chooses by recording where each path starts on a fake canvas.
 */
import { drawRoads } from './roads';
import { TILE } from './tile';

const town = (name: string, x: number, y: number) => ({ name, x, y, radius: 0.01, zoom: 9 });

/** The `x` of each road's first town, in points at zoom 0. */
function roadsOn(x: number, towns: ReturnType<typeof town>[]) {
  const tile = { x, y: 0, z: 11 };
  const starts: number[] = [];
  const context = {
    // Undoes the shift and scale of the tile, so that results from different tiles can be
    // compared.
    moveTo: (left: number) => starts.push(Math.round(((left + x * TILE) / 2 ** tile.z) * 1000) / 1000),
    beginPath() {},
    quadraticCurveTo() {},
    stroke() {},
  };
  drawRoads(context as unknown as CanvasRenderingContext2D, tile, towns);
  // A road is found from both of its towns, so its start is recorded more than once.
  return [...new Set(starts)].sort();
}

test('roads connect neighbours, not the towns behind them, and continue from tile to tile', () => {
  const towns = [town('Ashby', 0.1, 0.05), town('Brook', 0.2, 0.06), town('Combe', 0.3, 0.05)];
  expect(roadsOn(0, towns)).toEqual([0.1, 0.2]);
  expect(roadsOn(1, towns)).toEqual([0.1, 0.2]);
  // These two are 0.8 apart, beyond the longest road of 8 × 0.04 = 0.32.
  const alone = [towns[0], town('Far Away', 0.9, 0.05)];
  expect(roadsOn(0, alone)).toEqual([]);
});
