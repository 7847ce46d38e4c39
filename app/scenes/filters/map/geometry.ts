import { AppConfig } from '../../../config/AppConfig';
import type { GeoBounds, MapPoint } from '../../../platform/map/types';

const RADIAN = Math.PI / 180;
/** The width of the world at zoom 0, in points. */
const TILE = 256;
const MAX_ZOOM = 21;
/** Bounds that fit the window exactly must not lose a zoom level to a rounding error. */
const SLACK = 0.01;

const vectorOf = (latitude: number, longitude: number) => ({
  x: Math.cos(latitude * RADIAN) * Math.cos(longitude * RADIAN),
  y: Math.cos(latitude * RADIAN) * Math.sin(longitude * RADIAN),
  z: Math.sin(latitude * RADIAN),
});

/**
 * The middle of the diagonal on the globe. Unlike an average of the coordinates, it is also right across the 180th
 * meridian.
 */
export function getCenterOfGeoBoundsAsLatLong({ north, east, south, west }: GeoBounds): MapPoint {
  const [from, to] = [vectorOf(south, west), vectorOf(north, east)];
  const [x, y, z] = [from.x + to.x, from.y + to.y, from.z + to.z];
  return { latitude: Math.atan2(z, Math.hypot(x, y)) / RADIAN, longitude: Math.atan2(y, x) / RADIAN };
}

export function isWithin({ north, east, south, west }: GeoBounds, { latitude, longitude }: MapPoint) {
  // Bounds that cross the 180th meridian have their east at a smaller longitude than their west.
  const isBetween =
    east < west ? longitude >= west || longitude <= east : longitude >= west && longitude <= east;
  return isBetween && latitude >= south && latitude <= north;
}

/** The distance of a latitude from the equator on the map (Mercator projection), as a fraction of the world's height. */
function heightOf(latitude: number) {
  const stretched = Math.atanh(Math.sin(latitude * RADIAN));
  return Math.max(-Math.PI, Math.min(stretched, Math.PI)) / (2 * Math.PI);
}

/** The highest whole zoom level at which the bounds fit the window. */
export function getZoomLevelFromBounds(
  { north, east, south, west }: GeoBounds,
  { width, height }: { width: number; height: number } = AppConfig.window,
) {
  const zoom = (points: number, part: number) => Math.floor(Math.log2(points / TILE / part) + SLACK);
  const span = east - west + (east < west ? 360 : 0);
  return Math.min(zoom(height, heightOf(north) - heightOf(south)), zoom(width, span / 360), MAX_ZOOM);
}
