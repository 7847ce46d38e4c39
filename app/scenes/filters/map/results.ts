import { AppConfig } from '../../../config/AppConfig';
import { Size } from '../../../design/tokens';
import { Facet } from '../../../model/enums';
import type { GeoHierarchy } from '../../../model/geo';
import { toMapPoint } from '../../../model/geo';
import type { Coordinates } from '../../../model/records/common';
import type { DeviceLocation } from '../../../model/search/position';
import {
  AVAILABLE_LISTINGS_RECOMMENDATIONS,
  DEFAULT_SEARCH_TYPE,
  ONLY_ACTIVE_LISTINGS_SEARCH_TYPE_SUFFIX,
} from '../../../model/search/searchTypes';
import type { LastPlace, Place, PlaceFilters } from '../../../model/search/storedFilters';
import type { MapPoint } from '../../../platform/map/types';
import type { Facets } from '../../../store/api/search/entries';
import { cardHeight } from '../../search/shared/cardSizes';
import { getCenterOfGeoBoundsAsLatLong, getZoomLevelFromBounds } from './geometry';

/** With more homes than this, the map shows clusters instead of pins. */
const SHOW_LISTINGS_MARKER_THRESHOLD = 100;

/**
 * The search type under which the store has the map's results. For the member's own search, these are only the homes with
 * open dates.
 */
export const dataKeyOf = (searchType: string) =>
  AVAILABLE_LISTINGS_RECOMMENDATIONS.some((group) => group === searchType)
    ? searchType
    : DEFAULT_SEARCH_TYPE + ONLY_ACTIVE_LISTINGS_SEARCH_TYPE_SUFFIX;

const CLUSTERED_FACETS = [Facet.GEOHASH1, Facet.GEOHASH2, Facet.GEOHASH3, Facet.GEOHASH4];

/** The cells to show as clusters. Null if there are few enough homes to show pins. */
export function clustersOf(facets: Facets) {
  const cells = CLUSTERED_FACETS.map((name) => facets[name]).find(Boolean) ?? [];
  const homes = cells.reduce((sum, { count }) => sum + count, 0);
  return homes > SHOW_LISTINGS_MARKER_THRESHOLD ? cells : null;
}

const ZOOM_OF_FACET = [
  [Facet.GEOHASH2, 4],
  [Facet.GEOHASH3, 6],
  [Facet.GEOHASH4, 8],
  [Facet.GEOHASH5, 10],
] as const;

/**
 * The part of the window, around its middle, that the row of cards doesn't cover. On a nearly square window there is
 * hardly any.
 */
const UNCOVERED_SIZE = {
  width: AppConfig.window.width - 2 * Size.Padding.Base,
  height: Math.max(1, AppConfig.window.height - 2 * (cardHeight.small + Size.Padding.Base)),
};
/** Shows a town with the places around it. */
const CLOSEST_ZOOM = 11;

/**
 * The zoom level at which the map opens. It follows from the size of the cells by which the server has grouped the homes, so
 * clusters fill the map. With pins, the map zooms in further, as long as all homes stay visible, because the pins of a single
 * town would otherwise overlap.
 */
export function firstZoom(facets: Facets, center?: MapPoint, homes: readonly MapPoint[] = []) {
  const zoom = ZOOM_OF_FACET.find(([name]) => facets[name])?.[1];
  if (!zoom || !center || homes.length === 0 || clustersOf(facets)) return zoom;
  const { latitude, longitude } = center;
  const high = Math.max(...homes.map((home) => Math.abs(home.latitude - latitude)));
  const wide = Math.max(...homes.map((home) => Math.abs(home.longitude - longitude)));
  const around = {
    north: latitude + high,
    east: longitude + wide,
    south: latitude - high,
    west: longitude - wide,
  };
  return Math.max(zoom, Math.min(getZoomLevelFromBounds(around, UNCOVERED_SIZE), CLOSEST_ZOOM));
}

type MapCenterSources = {
  searchType: string;
  filters: PlaceFilters;
  lastPlace: LastPlace['item'] | null;
  phone: DeviceLocation;
  home?: Coordinates;
};

/**
 * Whether the place that was chosen last lies in the region of this search. If not, it was chosen for another search:
 * recommended groups, and saved searches that a notification opens, don't store a place.
 */
const isInRegion = (place: Place, region: GeoHierarchy) =>
  (Object.keys(region) as (keyof GeoHierarchy)[]).every(
    (level) => !region[level] || place[level] === region[level],
  );

/**
 * The centre of the searched area. For the member's own search without a place, the phone's position or the member's
 * home.
 */
export function getCenterCoordinate(known: MapCenterSources): MapPoint | undefined {
  const { searchType, filters, lastPlace, phone, home } = known;
  const { geoPoint, geoBounds, geoHierarchy } = filters;
  // The server may send the numbers of a saved search as texts.
  if (geoPoint) return { latitude: Number(geoPoint.latitude), longitude: Number(geoPoint.longitude) };
  if (geoBounds) return getCenterOfGeoBoundsAsLatLong(geoBounds);
  if (geoHierarchy && lastPlace !== 'worldwide' && lastPlace?.location && isInRegion(lastPlace, geoHierarchy))
    return toMapPoint(lastPlace.location);
  if (searchType !== DEFAULT_SEARCH_TYPE) return undefined;
  if (phone.latitude && phone.longitude) return { latitude: phone.latitude, longitude: phone.longitude };
  return home?.lat && home.lon ? toMapPoint(home) : undefined;
}
