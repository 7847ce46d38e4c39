import type { GeoBounds } from '../../platform/map/types';
import { Facet } from '../enums';
import { type LocationType, locationType } from '../places';
import type { Place } from './storedFilters';

/**
 * The size of a cell whose geohash has one character, in square degrees. Each further character divides the cell by 32.
 */
const LARGEST_CELL = 45 * 45;
const COARSE_FACETS = [Facet.GEOHASH1, Facet.GEOHASH2, Facet.GEOHASH3];

export function calculateOptimumGeohashFacet(north: number, south: number, east: number, west: number) {
  const area = (east - west) * (north - south);
  return COARSE_FACETS.find((_, level) => area > LARGEST_CELL / 32 ** level) ?? Facet.GEOHASH4;
}

const FACET_OF_PLACE: Partial<Record<LocationType, Facet>> = {
  country: Facet.GEOHASH2,
  state: Facet.GEOHASH3,
  region: Facet.GEOHASH3,
  county: Facet.GEOHASH3,
  city: Facet.GEOHASH4,
};

/** The size of the cells by which the map clusters the results of a search. */
export function getGeohashFacet(bounds?: GeoBounds | null, place?: Place | null): Facet {
  if (bounds) return calculateOptimumGeohashFacet(bounds.north, bounds.south, bounds.east, bounds.west);
  if (!place) return Facet.GEOHASH2;
  return FACET_OF_PLACE[locationType(place, true)] ?? Facet.GEOHASH1;
}
