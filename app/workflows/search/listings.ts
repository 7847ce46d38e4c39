import { all, call, put, select } from 'typed-redux-saga';
import { actions } from '../../actions/actions';
import type { FiltersTarget } from '../../actions/app/search';
import { clearSearchedPlace } from '../../actions/everyday';
import { isReplySuperseded } from '../../actions/requests/latestReply';
import { request } from '../../actions/requests/request';
import { EVENT_TYPES } from '../../model/analytics/events';
import { today, toISODate } from '../../model/dates';
import { getGeohashFacet } from '../../model/search/geohashFacet';
import { createListingsGroupQuery, hasGroupQuery } from '../../model/search/listingGroups';
import { createListingsSearchQuery, LENGTH_FACET } from '../../model/search/listingsQuery';
import {
  countedSavedSearch,
  DEFAULT_SEARCH_TYPE,
  DURATION_SEARCH_TYPE_SUFFIX,
  LISTINGS_RECOMMENDATION,
  ONLY_ACTIVE_LISTINGS_SEARCH_TYPE_SUFFIX,
} from '../../model/search/searchTypes';
import { hasLocation, type ListingsFilters } from '../../model/search/storedFilters';
import { getSortFunction, SORT_FUNCTIONS } from '../../model/sorting';
import { selectors } from '../../selectors/selectors';
import { taskDone } from '../taskActions';
import { markSupersededRuns } from './markSupersededRuns';
import { returnToMainSearch } from './returnToMainSearch';
import { hasResults, optionsOf, type Results, type SearchAction, searchRequest } from './searchRequest';

const { api, app } = actions;

type Search = SearchAction<'searchListings'>;

const load = (search: ReturnType<typeof searchRequest>, shadowUpdate?: boolean) =>
  api.search.loadListings({ ...search, forceReload: true, shadowUpdate });

const datesFirst = (filters: ListingsFilters): ListingsFilters => ({
  ...filters,
  sort: [{ function: getSortFunction(SORT_FUNCTIONS.SITS_WITH_DATES_FIRST) }],
});

/**
 * Loads a page of results. For the first page of the member's own search, a second request loads only the homes with
 * open dates, for the count and the map.
 */
function* loadResults({ data, shadowUpdate }: Search, filters: ListingsFilters) {
  const { searchType, page, startingAfter } = data;
  const facets = [getGeohashFacet(filters.geoBounds, filters.place)];
  // `filters` has the order of the latest search. Further pages must keep it. So must a recommendation group that is searched
  // again, because each group has an order of its own. Other searches show homes with open dates first.
  const keepsOrder = startingAfter || hasGroupQuery(searchType);
  const ordered = keepsOrder ? filters : datesFirst(filters);
  const query = createListingsSearchQuery({ filters: ordered, page, facets });
  const searches = [searchRequest(searchType, query, { startingAfter })];
  if (searchType === DEFAULT_SEARCH_TYPE && !page) {
    const active = createListingsSearchQuery({ filters, facets, isForActiveTotal: true });
    searches.push(
      searchRequest(searchType + ONLY_ACTIVE_LISTINGS_SEARCH_TYPE_SUFFIX, active, { startingAfter }),
    );
  }
  const [main, ...others] = searches.map((search) => load(search, shadowUpdate));
  const { done } = yield* all({
    done: call(request<Results>, main),
    others: all(others.map((one) => put(one))),
  });
  // A reload that the app starts by itself isn't tracked as a search of the member.
  if (!shadowUpdate)
    yield* put(app.trackAnalyticsEvent({ data: { type: EVENT_TYPES.SEARCHED_LISTINGS, searchType } }));
  return done;
}

function loadDurations({ data, shadowUpdate }: Search, filters: ListingsFilters) {
  const { searchType, page, startingAfter } = data;
  const query = createListingsSearchQuery({
    filters: datesFirst(filters),
    page,
    facets: [LENGTH_FACET],
    ignoredFilters: [LENGTH_FACET],
  });
  return request(
    load(
      searchRequest(searchType + DURATION_SEARCH_TYPE_SUFFIX, query, { startingAfter, facetsOnly: true }),
      shadowUpdate,
    ),
  );
}

/**
 * Suggests homes when a search has found nothing: the same homes at any dates or, if there are none, homes that have
 * had a sitter before.
 */
function* loadTheseMightBeBack(
  { data: { page }, shadowUpdate }: Search,
  { assignments: sits = {}, ...home }: ListingsFilters,
) {
  const searchHomes = (searchPastAssignments: boolean) => {
    const query = createListingsSearchQuery({ filters: datesFirst(home), page, searchPastAssignments });
    return request<Results>(
      load(searchRequest(LISTINGS_RECOMMENDATION.theseMightBeBack, query), shadowUpdate),
    );
  };
  if (
    sits.dateFrom ||
    sits.dateTo ||
    sits.durationInDays ||
    sits.numberOfApplicants ||
    sits.dateOptions?.length
  ) {
    const dateless = yield* searchHomes(false);
    if (hasResults(dateless) || isReplySuperseded(dateless)) return;
  }
  yield* searchHomes(true);
}

/** Runs a search with all its requests. Stops once a newer search has replaced it, because its filters are out of date. */
function* search(action: Search, filters: ListingsFilters) {
  const { searchType, page, startingAfter } = action.data;
  const done = yield* loadResults(action, filters);
  if (isReplySuperseded(done)) return;
  // The durations are for the filter page, which a search that only counts new results doesn't have.
  const canBeFiltered = (!page || page === 1) && !countedSavedSearch(searchType);
  if (canBeFiltered && isReplySuperseded(yield* loadDurations(action, filters))) return;
  if (searchType === DEFAULT_SEARCH_TYPE && !startingAfter && !hasResults(done)) {
    yield* loadTheseMightBeBack(action, filters);
  }
}

/** Searches with the filters that are stored for the search type. */
export const searchListings = markSupersededRuns(function* (action: Search) {
  const stored = yield* select(selectors.getSearchListingsFilters, action.data.searchType);
  const filters = { ...stored, sort: stored.sort ?? action.data.sort };
  if (action.facetsOnly) yield* loadDurations(action, filters);
  else yield* search(action, filters);
});

/**
 * Searches a recommendation group. Its results are reused until news or an absence, and for the rest of the day at most.
 * They aren't reused if the map had limited them to an area.
 */
export function* searchListingsSuggestedGroup({
  data: { type = '' },
}: SearchAction<'searchListingsSuggestedGroup'>) {
  const query = createListingsGroupQuery(type, {
    profile: yield* select(selectors.getSitterProfile),
    location: yield* select(selectors.app.getLocation),
    places: yield* select(selectors.getSearchPlaces),
  });
  if (!query) return;
  const { geoBounds, assignments } = yield* select(selectors.getSearchListingsFilters, type);
  const forceReload = Boolean(geoBounds) || assignments?.dateFrom !== toISODate(today());
  yield* put(api.search.loadListings({ ...searchRequest(type, query), forceReload }));
}

/** Searches again after a change of filters. The reducers have stored the new filters before the tasks below start. */
const searchAgain = (change: Search, searchType = DEFAULT_SEARCH_TYPE) =>
  app.search.searchListings({ ...optionsOf(change), data: { ...change.data, searchType } });

/**
 * Clears the place in the search box if the filters come from results with a location of their own, such as a
 * recommendation group's: the search then continues at that location.
 */
function* clearFormerPlace({ initialSearchType, searchType }: FiltersTarget) {
  if (!initialSearchType || initialSearchType === searchType) return;
  const filters = yield* select(selectors.getSearchListingsFilters, initialSearchType);
  if (hasLocation(filters)) yield* put(clearSearchedPlace('listings'));
}

export function* filterListings(action: SearchAction<'updateSearchListingFilters'>) {
  if (action.data.updateOnly) {
    yield* put(taskDone(action, { status: action.statuses.SUCCESS }));
    return;
  }
  yield* clearFormerPlace(action.data);
  yield* returnToMainSearch('listings', action.callerScene);
  yield* put(searchAgain(action));
}

export function* filterListingsByLocation(action: SearchAction<'updateSearchListingFiltersLocation'>) {
  if (!action.skipBackNavigation) yield* returnToMainSearch('listings', action.callerScene);
  yield* put(searchAgain(action));
}

/** Runs the search whose area the member has changed on the map. The map stays open. */
export function* filterListingsByGeoBounds(action: SearchAction<'updateSearchListingFiltersGeoBounds'>) {
  yield* put(searchAgain(action, action.data.searchType));
}
