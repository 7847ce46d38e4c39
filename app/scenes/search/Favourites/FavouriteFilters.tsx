/*
 * Sets up the filter pages for the two kinds of favourites. Each component reads the stored
 * filters and the number of matches from the store, pairs the offered ids with their labels and
 * hands everything to `FiltersPage`, together with the action that stores a change. Only the page
 * for sitters offers sorting.
 */
import { actions } from '../../../actions/actions';
import { useAppSelector } from '../../../hooks/useAppSelector';
import { useMembership } from '../../../hooks/useMembership';
import {
  AVAILABLE_LISTINGS_FILTERS,
  AVAILABLE_PARTIAL_LISTINGS_FILTERS,
  AVAILABLE_PROFILES_FILTERS,
  AVAILABLE_PROFILES_SORT_OPTIONS,
} from '../../../model/search/favouriteOptions';
import { FAVOURITE_SEARCH_TYPE } from '../../../model/search/searchTypes';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { FiltersPage } from './FiltersPage';

/**
 * Keeps the order of the ids, so `['reviews']` becomes one entry with the id `reviews` and the
 * label stored under that key. The `Record` type makes the compiler reject an id that has no
 * label.
 */
const labelled = <Id extends string>(ids: readonly Id[], labels: Record<Id, string>) =>
  ids.map((id) => ({ id, text: labels[id] }));

/** Narrows a sitter's favourite sits. */
export function FavouriteListingsFilters() {
  const { isPartialMember } = useMembership();
  // Filters are kept by search type, and this key selects those of the favourites.
  const stored = useAppSelector(selectors.getSearchListingsFilters, FAVOURITE_SEARCH_TYPE);
  const count = useAppSelector(selectors.getSearchListingsFavouritesTotal);
  // Partial members have their own list of filters.
  const offered = isPartialMember ? AVAILABLE_PARTIAL_LISTINGS_FILTERS : AVAILABLE_LISTINGS_FILTERS;
  return (
    <FiltersPage
      screenName="SitterFavouriteListingsFilters"
      tab="sitter"
      filters={labelled(offered, texts.scene.favouriteListings.filters)}
      stored={stored}
      update={actions.app.search.updateFavouriteListingFilters}
      count={count}
    />
  );
}

/** Sorts and narrows an owner's favourite sitters. */
export function FavouriteProfilesFilters() {
  const stored = useAppSelector(selectors.getSearchProfilesFilters, FAVOURITE_SEARCH_TYPE);
  const count = useAppSelector(selectors.getSearchProfilesFavouritesTotal);
  const { filters, sort } = texts.scene.favouriteProfiles;
  return (
    <FiltersPage
      screenName="OwnerFavouriteProfilesFilters"
      tab="owner"
      filters={labelled(AVAILABLE_PROFILES_FILTERS, filters)}
      sorts={labelled(AVAILABLE_PROFILES_SORT_OPTIONS, sort)}
      stored={stored}
      update={actions.app.search.updateFavouriteProfilesFilters}
      count={count}
    />
  );
}
