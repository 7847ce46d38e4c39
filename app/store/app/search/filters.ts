import type { AppAction } from '../../../actions/actionTypes';
import {
  getPlaceSearchFiltersFromPlace,
  type LocationFilters,
  type Place,
} from '../../../model/searchFilters';
import type { GeoBounds } from '../../../platform/map/types';

/** Filter records by search type. */
export type FiltersByType<Filters> = Readonly<Record<string, Filters>>;

interface FiltersTarget {
  searchType: string;
  /** The search whose filters the change starts from, when that is another one. */
  initialSearchType?: string;
}

export type FilterUpdate<Filters> = AppAction<
  FiltersTarget & { filters: Filters; overridePlaceFilters?: boolean }
>;
export type LocationUpdate = AppAction<FiltersTarget & { place?: Place | null; distance?: string }>;
export type BoundsUpdate = AppAction<FiltersTarget & { geoBounds: GeoBounds }>;

const startingRecord = <Filters extends LocationFilters>(
  held: FiltersByType<Filters>,
  { searchType, initialSearchType }: FiltersTarget,
): Filters | undefined => held[initialSearchType || searchType];

/** Filter scenes never send a location: the search keeps the one it has, else that of the search it starts from. */
export function updateFilters<Filters extends LocationFilters>(
  held: FiltersByType<Filters>,
  { data }: FilterUpdate<Filters>,
): FiltersByType<Filters> {
  const { searchType, initialSearchType, filters, overridePlaceFilters } = data;
  const startsElsewhere = initialSearchType && initialSearchType !== searchType;
  const next: Filters = startsElsewhere ? { ...held[initialSearchType], ...filters } : { ...filters };
  const target = held[searchType];
  if (!overridePlaceFilters && target) {
    next.place ||= target.place;
    next.geoPoint ||= target.geoPoint;
    next.geoBounds ||= target.geoBounds;
    next.geoHierarchy ||= target.geoHierarchy;
  }
  return { ...held, [searchType]: next };
}

export function updateLocation<Filters extends LocationFilters>(
  held: FiltersByType<Filters>,
  { data }: LocationUpdate,
): FiltersByType<Filters> {
  const { searchType, place = null, distance } = data;
  const location = { place, ...getPlaceSearchFiltersFromPlace(place, distance) };
  return { ...held, [searchType]: { ...(startingRecord(held, data) as Filters), ...location } };
}

export function updateBounds<Filters extends LocationFilters>(
  held: FiltersByType<Filters>,
  { data }: BoundsUpdate,
): FiltersByType<Filters> {
  const location = { place: null, geoPoint: null, geoHierarchy: null, geoBounds: data.geoBounds };
  return { ...held, [data.searchType]: { ...(startingRecord(held, data) as Filters), ...location } };
}

/**
 * The query builder adds today as the start whenever a duration is asked for. The main search doesn't keep such a
 * lone date: its filter scene would show it as the member's choice.
 */
export function withoutLoneDate<Dates extends { dateFrom?: string | null; dateTo?: string | null }>(
  searchType: string,
  dates: Dates,
): Dates {
  if (searchType !== 'default' || (dates.dateFrom && dates.dateTo)) return dates;
  const { dateFrom: _from, dateTo: _to, ...others } = dates;
  return others as Dates;
}
