import type { Coordinates } from '../records/common';
import { GeoPoint } from './filters';

/** The position of the phone; empty until it is known. */
export interface DeviceLocation {
  latitude?: number | null;
  longitude?: number | null;
}

/** The position of the phone, otherwise that of the home. 0 is a valid latitude and longitude. */
export function positionOf(device?: DeviceLocation, home?: Partial<Coordinates>): Coordinates | undefined {
  return [{ lat: device?.latitude, lon: device?.longitude }, home].find(
    (point): point is Coordinates => point?.lat != null && point.lon != null,
  );
}

/** Without a position there is no filter. */
export const nearbyFilters = (position: Coordinates | undefined, distance: number | string) =>
  position ? [new GeoPoint(position.lat, position.lon, distance)] : [];
