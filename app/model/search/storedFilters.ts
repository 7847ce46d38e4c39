import type { GeoBounds } from '../../platform/map/types';
import { type GeoHierarchy, getGeoHierarchy } from '../geo';
import type { SortEntry } from '../sorting';

type Level = 1 | 2 | 3 | 4;

/** A result of the place search, with the fields of the GeoNames gazetteer. */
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
  /** The text in the search field; empty for anywhere. */
  search: string;
  item: Place | 'worldwide';
  distance?: string;
}

/** The radius in which a search finds results around a town or the phone. */
export const DEFAULT_DISTANCE = '40km';

export interface GeoPoint {
  latitude: number;
  longitude: number;
  /** A number, or a text with its unit: "40km". */
  distance?: number | string;
}

/** The place to search: at most one of the three is set. */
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

/** The kinds of sits that `dateOptions` can add to a search. */
export const DATE_OPTION_NAMES = ['approximateDates', 'reviewing', 'confirmed'] as const;
export type DateOption = (typeof DATE_OPTION_NAMES)[number];

export interface SitFilters extends Span, Partial<Record<DateOption, boolean>> {
  durationInDays?: Range<number>;
  numberOfApplicants?: Range<number>;
  dateOptions?: readonly DateOption[];
}

/** The member's choices on the filter pages of the favourites. Favourites have no other filters. */
export interface FavouriteChoices {
  selectedFilters?: readonly string[];
  selectedSortBy?: string | null;
  /** The member's own choices, while those of a notification are in use. The next visit returns to them. */
  own?: FavouriteChoices;
}

interface CommonFilters extends LocationFilters, FavouriteChoices {
  activeMembership?: boolean;
  sort?: readonly SortEntry[];
}

/**
 * The filters of a search type. A filter scene stores the form that it edits, and a search stores the filters of its
 * query. Any field may therefore be missing, and there may be other fields of a query.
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
  /** Only sits over Christmas. This field is only used in the app, and no query contains it. */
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

/** The filters that find sits at a place: within a country or a division, and around any other place. */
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
