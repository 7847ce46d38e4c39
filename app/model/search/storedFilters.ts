import type { GeoBounds } from '../../platform/map/types';
import { type GeoHierarchy, getGeoHierarchy } from '../geo';
import type { SortEntry } from '../sorting';

type Level = 1 | 2 | 3 | 4;

/** A result of the place search, in the words of the GeoNames gazetteer. */
export interface Place extends GeoHierarchy, Partial<Record<`admin${Level}${'Name' | 'Code'}`, string>> {
  id?: string;
  name?: string;
  countryName?: string;
  countryCode?: string;
  featureClass?: string;
  featureCode?: string;
  location?: { lat: number; lon: number };
}

/** The last place that the member chose in a search tab. */
export interface LastPlace {
  /** As the search field shows it; empty for anywhere. */
  search: string;
  item: Place | 'worldwide';
  distance?: string;
}

/** How far around a town or the phone a search looks. */
export const DEFAULT_DISTANCE = '40km';

export interface GeoPoint {
  latitude: number;
  longitude: number;
  /** A number, or a text with its unit: "40km". */
  distance?: number | string;
}

/** Where to search: at most one of the three is set. */
export interface PlaceFilters {
  geoPoint?: GeoPoint | null;
  geoBounds?: GeoBounds | null;
  geoHierarchy?: GeoHierarchy | null;
}

export interface LocationFilters extends PlaceFilters {
  /** The place that the filters above came from. */
  place?: Place | null;
}

export const hasLocation = ({ geoPoint, geoBounds, geoHierarchy }: PlaceFilters) =>
  Boolean(geoPoint || geoBounds || geoHierarchy);

interface Range<Bound> {
  minimum?: Bound | null;
  maximum?: Bound | null;
}

interface Span {
  dateFrom?: string | null;
  dateTo?: string | null;
}

/** Kinds of sits that a search leaves out unless they are asked for. */
export const DATE_OPTIONS = ['approximateDates', 'reviewing', 'confirmed'] as const;
export type DateOption = (typeof DATE_OPTIONS)[number];

export interface SitFilters extends Span, Partial<Record<DateOption, boolean>> {
  durationInDays?: Range<number>;
  numberOfApplicants?: Range<number>;
  dateOptions?: readonly DateOption[];
}

/** The favourites search keeps these two in place of all other filters. */
export interface FavouriteChoices {
  selectedFilters?: readonly string[];
  selectedSortBy?: string | null;
  /** The member's own, to which the next visit returns after a notification has chosen for one. */
  own?: FavouriteChoices;
}

interface CommonFilters extends LocationFilters, FavouriteChoices {
  activeMembership?: boolean;
  sort?: readonly SortEntry[];
}

/**
 * What a search of one type looks for. A filter scene stores the form that it edits, a search the filters of its
 * query, so any field may be missing and other keys of a query may stand beside them.
 */
export interface ListingsFilters extends CommonFilters {
  assignments?: SitFilters;
  pets?: readonly { type: string; exclude?: boolean; breed?: string }[];
  localAttractions?: readonly string[];
  homeType?: readonly string[];
  carIncluded?: boolean;
  disabledAccess?: boolean;
  familyFriendly?: boolean;
  wifiAvailable?: readonly string[];
  /** Sits over Christmas only. The app's own: no query carries it. */
  christmasFilter?: boolean;
  published?: { after?: string; before?: string };
}

export interface ProfilesFilters extends CommonFilters {
  availability?: Span;
  age?: Range<string | number>;
  animalExperience?: readonly string[];
  trustAndSafeties?: readonly string[];
  profileFilters?: readonly string[];
  preferences?: { localAttractions?: readonly string[]; countries?: readonly string[] };
}

/** The filters that find sits at a place: within a country or its divisions, around any other place. */
export function getPlaceSearchFiltersFromPlace(
  place?: Place | null,
  distance: number | string = DEFAULT_DISTANCE,
): Required<PlaceFilters> {
  const nowhere = { geoPoint: null, geoBounds: null, geoHierarchy: null };
  if (!place) return nowhere;
  if (place.featureClass === 'A' && place.featureCode !== 'CONT') {
    const geoHierarchy = getGeoHierarchy(place);
    if (geoHierarchy) return { ...nowhere, geoHierarchy };
  }
  if (!place.location) return nowhere;
  const { lat, lon } = place.location;
  return { ...nowhere, geoPoint: { latitude: lat, longitude: lon, distance } };
}
