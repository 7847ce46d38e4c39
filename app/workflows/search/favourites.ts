import { put, select } from 'typed-redux-saga';
import { actions } from '../../actions/actions';
import type { AppAction } from '../../actions/actionTypes';
import type { Page } from '../../actions/app/search';
import { perform } from '../../actions/requests/perform';
import { request } from '../../actions/requests/request';
import { today, toISODate } from '../../model/dates';
import {
  DID_PREVIOUSLY_SAT_FOR_ME,
  FAMILY_FRIENDLY,
  HAS_OPEN_ASSIGNMENTS,
  PAST_ASSIGNMENTS_LISTINGS,
  PREFERRED_ANIMALS,
  SORT_BY_DISTANCE_FROM_MY_HOME,
  SORT_BY_REVIEWS_COUNT,
  WITH_REVIEWS,
} from '../../model/search/favouriteOptions';
import { IdsFilter } from '../../model/search/filters';
import { Assignments, FamilyFriendly, onlyPets } from '../../model/search/listingFilters';
import { RESULTS_PER_PAGE } from '../../model/search/options';
import { nearbyFilters, positionOf } from '../../model/search/position';
import { Reviews } from '../../model/search/profileFilters';
import { type Query, startQuery } from '../../model/search/query';
import { FAVOURITE_SEARCH_TYPE } from '../../model/search/searchTypes';
import type { FavouriteChoices } from '../../model/search/storedFilters';
import { selectors } from '../../selectors/selectors';
import type { RootState } from '../../store/types';
import { optionsOf, type SearchAction, searchRequest } from './searchRequest';

const { api, app } = actions;

/**
 * The distance from any point to the opposite side of the earth, so that nobody is left out. The filter is only there
 * because the server then sorts by distance.
 */
const EVERYWHERE = '20050km';

/**
 * Reads the chosen filters and order. If `pastSitsFilter` is among them, the past sits load first. The choices are read
 * again after that, because they may have changed meanwhile.
 */
function* readChoices(
  getChoices: (state: RootState, searchType: string) => FavouriteChoices,
  pastSitsFilter: string,
  loadPastSits: AppAction<object>,
) {
  const before = yield* select(getChoices, FAVOURITE_SEARCH_TYPE);
  if (before.selectedFilters?.includes(pastSitsFilter)) yield* perform(loadPastSits);
  const { selectedFilters, selectedSortBy } = yield* select(getChoices, FAVOURITE_SEARCH_TYPE);
  return { isTicked: (id: string) => selectedFilters?.includes(id), sortBy: selectedSortBy };
}

/** Limits the favourites to these ids. Without any id, all are shown. */
function among(ids: readonly (string | null | undefined)[]) {
  const known = ids.flatMap((id) => id || []);
  return known.length ? [new IdsFilter(known)] : [];
}

const pageOf = (query: Query, { data, forceReload, shadowUpdate }: AppAction<Page>) => ({
  ...searchRequest(FAVOURITE_SEARCH_TYPE, query.page(Math.max(data.page ?? 1, 1)), data),
  forceReload,
  shadowUpdate,
});

export function* searchFavouriteListings(action: SearchAction<'searchFavouriteListings'>) {
  const { isTicked } = yield* readChoices(
    selectors.getSearchListingsFilters,
    PAST_ASSIGNMENTS_LISTINGS,
    app.sitter.loadPastAssignments(),
  );
  const query = startQuery();
  if (isTicked(PREFERRED_ANIMALS)) {
    const animals = (yield* select(selectors.getSitterProfile))?.animals;
    if (animals?.length) query.filter(...onlyPets(animals.map(({ slug }) => slug)));
  }
  if (isTicked(FAMILY_FRIENDLY)) query.filter(new FamilyFriendly());
  if (isTicked(PAST_ASSIGNMENTS_LISTINGS)) {
    const sits = yield* select(selectors.getSitterProfilePastAssignments);
    query.filter(...among(sits.map(({ listingId }) => listingId)));
  }
  if (isTicked(HAS_OPEN_ASSIGNMENTS)) {
    query.filter(new Assignments({ dateFrom: toISODate(today()), confirmed: false }));
  }
  yield* request(api.search.loadListingsFavourites(pageOf(query, action)));
}

export function* searchFavouriteProfiles(action: SearchAction<'searchFavouriteProfiles'>) {
  const { isTicked, sortBy } = yield* readChoices(
    selectors.getSearchProfilesFilters,
    DID_PREVIOUSLY_SAT_FOR_ME,
    app.owner.loadPastAssignments(),
  );
  const query = startQuery();
  if (isTicked(DID_PREVIOUSLY_SAT_FOR_ME)) {
    const sits = yield* select(selectors.getOwnerPastAssignments);
    query.filter(...among(sits.map(({ profileId }) => profileId)));
  }
  if (isTicked(WITH_REVIEWS)) query.filter(new Reviews({ quantityMinimum: 1 }));
  if (sortBy === SORT_BY_DISTANCE_FROM_MY_HOME) {
    const home = (yield* select(selectors.getOwnerLastUpdatedListings))?.location?.coordinates;
    query.filter(...nearbyFilters(positionOf(yield* select(selectors.app.getLocation), home), EVERYWHERE));
  }
  if (sortBy === SORT_BY_REVIEWS_COUNT) query.sort('reviews_count', 'desc');
  yield* request(api.search.loadProfilesFavourites(pageOf(query, action)));
}

/**
 * Searches the sitters who have saved one of the owner's listings. Here the server expects the query in another form,
 * and finds a page by its number alone. Only the reducer uses `startingAfter`.
 */
export function* searchSavedYourListingProfiles({
  data: { page = 1, startingAfter },
  shadowUpdate,
}: SearchAction<'searchSavedYourListingProfiles'>) {
  const query = JSON.stringify({ facets: {}, sort: [], filters: {}, resultsPerPage: RESULTS_PER_PAGE, page });
  yield* request(
    api.search.loadProfilesFavouritedYou({
      data: { page, startingAfter },
      filters: { query },
      forceReload: true,
      shadowUpdate,
    }),
  );
}

export function* filterFavouriteListings(action: SearchAction<'updateFavouriteListingFilters'>) {
  yield* put(app.search.searchFavouriteListings({ ...optionsOf(action), forceReload: true }));
}

export function* filterFavouriteProfiles(action: SearchAction<'updateFavouriteProfilesFilters'>) {
  yield* put(app.search.searchFavouriteProfiles({ ...optionsOf(action), forceReload: true }));
}
