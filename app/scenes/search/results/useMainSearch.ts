import { useAppSelector } from '../../../hooks/useAppSelector';
import { useMembership } from '../../../hooks/useMembership';
import { getListingsFiltersCount } from '../../../model/search/filtersCount';
import { ONLY_ACTIVE_LISTINGS_SEARCH_TYPE_SUFFIX } from '../../../model/search/searchTypes';
import { selectors } from '../../../selectors/selectors';

/** The search type of the member's own search, of sits and of sitters. */
export const MAIN_SEARCH = 'default';

/** What the member's own search of sits is set to. It is a `Scope` for the titles of its results. */
export function useMainSearch() {
  const { isSitter, isPartialMember } = useMembership();
  const listingsFilters = useAppSelector(selectors.getSearchListingsFilters, MAIN_SEARCH);
  const placeName = useAppSelector(selectors.app.getLastPlaceSearchedName, 'listings');
  const activeTotal = useAppSelector(
    selectors.getSearchListingsTotal,
    MAIN_SEARCH + ONLY_ACTIVE_LISTINGS_SEARCH_TYPE_SUFFIX,
  );
  const { geoHierarchy, geoPoint, geoBounds } = listingsFilters;
  const filtersCount = getListingsFiltersCount({ listingsFilters });
  return {
    isPartialMember,
    placeName,
    hasGeoBounds: Boolean(geoBounds),
    filtersCount,
    /** How many of the results have dates to apply for. */
    activeTotal,
    /** An area of the map alone is not worth saving. */
    canBeSaved: isSitter && !isPartialMember && Boolean(geoHierarchy || geoPoint || filtersCount),
  };
}
