import { all, call, put, select } from 'typed-redux-saga';
import { actions } from '../../actions/actions';
import { showToast, track } from '../../actions/everyday';
import { perform } from '../../actions/requests/perform';
import { isSuccess, request } from '../../actions/requests/request';
import { EVENT_TYPES } from '../../model/analytics/events';
import {
  filtersToSave,
  publishedSince,
  type SavedSearchFilter,
  withPlace,
} from '../../model/search/savedSearches';
import { LISTINGS_RECOMMENDATION } from '../../model/search/searchTypes';
import type { ListingsFilters } from '../../model/search/storedFilters';
import { selectors } from '../../selectors/selectors';
import { texts } from '../../texts/texts';
import { taskDone, taskFailed } from '../taskActions';
import { markSupersededRuns } from './markSupersededRuns';
import { findNearestPlace, findPlaceBySlugs } from './placeLookups';
import type { SearchAction } from './searchRequest';

const { api, app } = actions;

const loadList = (shadowUpdate?: boolean) =>
  request<{ results?: readonly SavedSearchFilter[] }>(
    api.search.loadListingsSavedSearch({
      filters: { limit: 50, order_by: '-id' },
      forceReload: true,
      shadowUpdate,
    }),
  );

/** Saves the member's own search. All its results count as new until the member opens it. */
export function* createListingsSavedSearch(action: SearchAction<'createListingsSavedSearch'>) {
  const filters = filtersToSave(yield* select(selectors.getSearchListingsFilters));
  const { name } = action.data;
  const saved = yield* request<SavedSearchFilter>(
    api.search.createListingsSavedSearch({ data: { name, filters } }),
  );
  if (!isSuccess(saved)) return yield* put(taskFailed({ ...action, suppressError: true }));
  // The reply may be empty.
  if (saved.data) {
    const total = yield* select(selectors.getSearchListingsTotal);
    yield* put(app.settings.setNewResultsForSavedSearch({ data: { id: saved.data.id, total } }));
  }
  yield* put(track(EVENT_TYPES.SAVED_LISTINGS_SEARCH));
  yield* put(showToast(texts.toast.newSavedSearchCreated));
}

/** Finds the place of a search. An area of the map has no name, so it has no place. */
function* findPlace({ geoPoint, geoHierarchy }: ListingsFilters = {}) {
  if (geoPoint) return yield* findNearestPlace({ lat: geoPoint.latitude, lon: geoPoint.longitude });
  return geoHierarchy ? yield* findPlaceBySlugs(geoHierarchy) : false;
}

/**
 * Finds the place of a saved search. The DONE has the saved search with its place as `newSavedSearch`, or the status
 * ERROR if the lookup has failed.
 */
export function* findPlaceForSavedSearch(action: SearchAction<'findPlaceForSavedSearch'>) {
  const { savedSearch } = action.data;
  const place = yield* findPlace(savedSearch.filters);
  const status = action.statuses[place === undefined ? 'ERROR' : 'SUCCESS'];
  yield* put(taskDone(action, { status, newSavedSearch: withPlace(savedSearch, place) }));
}

/**
 * Returns the stored place, or looks it up. The phone also stores that there is none (`false`). After a failed lookup,
 * the next call tries again.
 */
function* getOrFindPlace(savedSearch: SavedSearchFilter) {
  const { id } = savedSearch;
  const stored = yield* select(selectors.app.getSavedSearchNewResultsPlace, id);
  if (stored != null) return stored || undefined;
  const found = yield* perform(app.search.findPlaceForSavedSearch({ data: { savedSearch } }));
  const place = found?.newSavedSearch?.place;
  const hasReply = found && found.status === found.statuses.SUCCESS;
  // Store an entry even if the lookup has failed: without one, all results of the saved search would count as new.
  yield* put(
    app.settings.setPlaceForSavedSearch({ data: { id, place: hasReply ? (place ?? false) : undefined } }),
  );
  return place;
}

/**
 * Runs for each saved search separately, so that none waits for the place of another. The list is read only after the
 * lookup, because the member may have deleted or saved a search meanwhile.
 */
function* updatePlaceAndCount(loaded: SavedSearchFilter) {
  const place = yield* getOrFindPlace(loaded);
  const stored = yield* select(selectors.getSavedSearchFilters);
  const result = stored.find(({ id }) => id === loaded.id);
  if (!result) return;
  if (place && place !== result.place) {
    const results = stored.map((one) => (one === result ? withPlace(one, place) : one));
    yield* put(app.search.updateListingsSavedSearch({ data: { results } }));
  }
  yield* perform(app.search.updateListingFiltersAndDoSavedSearch({ data: { result } }));
}

function* loadSavedSearches({ isInitialCall, shadowUpdate }: SearchAction<'loadSavedSearchFilters'>) {
  const list = yield* loadList(shadowUpdate);
  if (!isSuccess(list) || isInitialCall) return;
  yield* all((list.data?.results ?? []).map((savedSearch) => call(updatePlaceAndCount, savedSearch)));
}

/** Ends only when every saved search has its place and its count of new results. */
export const loadSavedSearchFilters = markSupersededRuns(loadSavedSearches);

/**
 * Searches for results since the last run. Because of the search type, the reducer stores their total as the count of
 * new results, with the time.
 */
function* countNewResults({ id, filters: saved = {} }: SavedSearchFilter) {
  const lastRun = yield* select(selectors.app.getSavedSearchLastRunTime, id);
  const filters = lastRun === null ? saved : publishedSince(saved, lastRun ?? Date.now());
  const searchType = LISTINGS_RECOMMENDATION.savedSearch + id;
  yield* perform(
    app.search.updateSearchListingFilters({
      data: { filters, searchType, updateOnly: true, overridePlaceFilters: true },
    }),
  );
  yield* perform(app.search.searchListings({ data: { id, searchType } }));
}

/**
 * Counts the new results of a saved search, unless some are still unseen: their count stays until the member opens the
 * saved search.
 */
export function* updateListingFiltersAndDoSavedSearch(
  action: SearchAction<'updateListingFiltersAndDoSavedSearch'>,
) {
  const { result } = action.data;
  if ((yield* select(selectors.app.getSavedSearchNewResultsCount, result.id)) === 0)
    yield* countNewResults(result);
}
