import type { AppAction } from '../../../actions/actionTypes';
import type { BoundsChange, FiltersChange, FiltersTarget, PlaceChange } from '../../../actions/app/search';
import { DEFAULT_SEARCH_TYPE } from '../../../model/search/searchTypes';
import {
  getPlaceSearchFiltersFromPlace,
  hasLocation,
  type LocationFilters,
} from '../../../model/search/storedFilters';

/** The filters of each search, by search type. */
export type FiltersByType<Filters> = Readonly<Record<string, Filters>>;

export type FilterUpdate<Filters> = AppAction<FiltersChange<Filters>>;

const filtersToStartFrom = <Filters extends LocationFilters>(
  state: FiltersByType<Filters>,
  { searchType, initialSearchType }: FiltersTarget,
): Filters | undefined => state[initialSearchType || searchType];

/**
 * Stores the filters of a search. Those from a filter scene have no location. The location then comes from the search that the
 * scene started from, or else from the search itself. `overridePlaceFilters` prevents the latter.
 */
export function updateFilters<Filters extends LocationFilters>(
  state: FiltersByType<Filters>,
  { data }: FilterUpdate<Filters>,
): FiltersByType<Filters> {
  const { searchType, initialSearchType, filters, overridePlaceFilters } = data;
  const startsElsewhere = initialSearchType && initialSearchType !== searchType;
  const next: Filters = startsElsewhere ? { ...state[initialSearchType], ...filters } : { ...filters };
  const target = state[searchType];
  if (!overridePlaceFilters && target && !hasLocation(next)) {
    const { place, geoPoint, geoBounds, geoHierarchy } = target;
    Object.assign(next, { place, geoPoint, geoBounds, geoHierarchy });
  }
  return { ...state, [searchType]: next };
}

export function updateLocation<Filters extends LocationFilters>(
  state: FiltersByType<Filters>,
  { data }: AppAction<PlaceChange>,
): FiltersByType<Filters> {
  const { searchType, place = null, distance } = data;
  const location = { place, ...getPlaceSearchFiltersFromPlace(place, distance) };
  return { ...state, [searchType]: { ...(filtersToStartFrom(state, data) as Filters), ...location } };
}

export function updateBounds<Filters extends LocationFilters>(
  state: FiltersByType<Filters>,
  { data }: AppAction<BoundsChange>,
): FiltersByType<Filters> {
  const location = { place: null, geoPoint: null, geoHierarchy: null, geoBounds: data.geoBounds };
  return { ...state, [data.searchType]: { ...(filtersToStartFrom(state, data) as Filters), ...location } };
}

/**
 * Removes the dates from the filters of the main search unless both are set. The query builder adds today as the start date if
 * only a duration was chosen, and the filter scene would show it as the member's choice.
 */
export function withoutLoneDate<Dates extends { dateFrom?: string | null; dateTo?: string | null }>(
  searchType: string,
  dates: Dates,
): Dates {
  if (searchType !== DEFAULT_SEARCH_TYPE || (dates.dateFrom && dates.dateTo)) return dates;
  const { dateFrom: _from, dateTo: _to, ...others } = dates;
  return others as Dates;
}
