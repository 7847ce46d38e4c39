import { actions } from '../../../actions/actions';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useMembership } from '../../../hooks/useMembership';
import { useProgress } from '../../../hooks/useProgress';
import { getListingsFiltersCount } from '../../../model/search/filtersCount';
import {
  DEFAULT_SEARCH_TYPE,
  ONLY_ACTIVE_LISTINGS_SEARCH_TYPE_SUFFIX,
} from '../../../model/search/searchTypes';
import { hasLocation } from '../../../model/search/storedFilters';
import { selectors } from '../../../selectors/selectors';

const COUNTED_SEARCH_TYPE = DEFAULT_SEARCH_TYPE + ONLY_ACTIVE_LISTINGS_SEARCH_TYPE_SUFFIX;

/** The settings of the member's own search for sits. They are also the `Scope` for the titles of its results. */
export function useMainSearch() {
  const { isSitter, isPartialMember } = useMembership();
  const listingsFilters = useAppSelector(selectors.getSearchListingsFilters, DEFAULT_SEARCH_TYPE);
  const placeName = useAppSelector(selectors.app.getLastPlaceSearchedName, 'listings');
  const activeTotal = useAppSelector(selectors.getSearchListingsTotal, COUNTED_SEARCH_TYPE);
  const isCounted = useProgress(
    actions.api.search.loadListings({ data: { id: COUNTED_SEARCH_TYPE } }),
  ).hasSucceeded;
  const { geoHierarchy, geoPoint, geoBounds } = listingsFilters;
  const filtersCount = getListingsFiltersCount({ listingsFilters });
  return {
    isPartialMember,
    placeName,
    hasArea: hasLocation(listingsFilters),
    /** False for a search that a recommended group has limited to a country, which has no place name either. */
    isMapArea: Boolean(geoBounds),
    filtersCount,
    /** How many of the results have dates to apply for. Undefined until this search has its own count, which may fail. */
    activeTotal: isCounted ? activeTotal : undefined,
    /** A search that is limited only to an area of the map can't be saved. */
    canBeSaved: isSitter && !isPartialMember && Boolean(geoHierarchy || geoPoint || filtersCount),
  };
}
