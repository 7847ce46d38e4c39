import type { Coordinates } from '../records/common';
import { GeoPoint } from './filters';

/** Where the phone is; empty until it has told. */
export interface DeviceLocation {
  latitude?: number | null;
  longitude?: number | null;
}

/** The phone's position, else the home's. The equator and the meridian of Greenwich are places too. */
export function positionOf(device?: DeviceLocation, home?: Partial<Coordinates>): Coordinates | undefined {
  return [{ lat: device?.latitude, lon: device?.longitude }, home].find(
    (point): point is Coordinates => point?.lat != null && point.lon != null,
  );
}

/** No filter without a position. */
export const nearbyFilters = (position: Coordinates | undefined, distance: number | string) =>
  position ? [new GeoPoint(position.lat, position.lon, distance)] : [];
