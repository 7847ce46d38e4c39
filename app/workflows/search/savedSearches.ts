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

/** Saves the member's own search. All that it finds now counts as new until it is first opened. */
export function* createListingsSavedSearch(action: SearchAction<'createListingsSavedSearch'>) {
  const filters = filtersToSave(yield* select(selectors.getSearchListingsFilters));
  const { name } = action.data;
  const saved = yield* request<SavedSearchFilter>(
    api.search.createListingsSavedSearch({ data: { name, filters } }),
  );
  if (!isSuccess(saved)) return yield* put(taskFailed({ ...action, suppressError: true }));
  // The server may say no more than that it is done.
  if (saved.data) {
    const total = yield* select(selectors.getSearchListingsTotal);
    yield* put(app.settings.setNewResultsForSavedSearch({ data: { id: saved.data.id, total } }));
  }
  yield* put(track(EVENT_TYPES.SAVED_LISTINGS_SEARCH));
  yield* put(showToast(texts.toast.newSavedSearchCreated));
}

/** An area of the map has no name. */
function* findPlace({ geoPoint, geoHierarchy }: ListingsFilters = {}) {
  if (geoPoint) return yield* findNearestPlace({ lat: geoPoint.latitude, lon: geoPoint.longitude });
  return geoHierarchy ? yield* findPlaceBySlugs(geoHierarchy) : false;
}

/** Its DONE carries `newSavedSearch`, and the status ERROR when the server could not be asked. */
export function* findPlaceForSavedSearch(action: SearchAction<'findPlaceForSavedSearch'>) {
  const { savedSearch } = action.data;
  const place = yield* findPlace(savedSearch.filters);
  const status = action.statuses[place === undefined ? 'ERROR' : 'SUCCESS'];
  yield* put(taskDone(action, { status, newSavedSearch: withPlace(savedSearch, place) }));
}

/** Looked up until the server has answered; the phone also remembers that there is none. */
function* getOrFindPlace(savedSearch: SavedSearchFilter) {
  const { id } = savedSearch;
  const stored = yield* select(selectors.app.getSavedSearchNewResultsPlace, id);
  if (stored != null) return stored || undefined;
  const found = yield* perform(app.search.findPlaceForSavedSearch({ data: { savedSearch } }));
  const place = found?.newSavedSearch?.place;
  const hasReply = found && found.status === found.statuses.SUCCESS;
  // Also without an answer: a saved search that has no entry would count all that it finds as new.
  yield* put(
    app.settings.setPlaceForSavedSearch({ data: { id, place: hasReply ? (place ?? false) : undefined } }),
  );
  return place;
}

/** For itself, so that none waits for the place of another. The member may delete or save a search meanwhile. */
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

/** Done only when every row has its place and its count of new results. */
export const loadSavedSearchFilters = markSupersededRuns(loadSavedSearches);

/** The store takes the total of a search of this type as the count, and notes the time. */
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

/** A count of unseen results stands until the member opens the saved search. */
export function* updateListingFiltersAndDoSavedSearch(
  action: SearchAction<'updateListingFiltersAndDoSavedSearch'>,
) {
  const { result } = action.data;
  if ((yield* select(selectors.app.getSavedSearchNewResultsCount, result.id)) === 0)
    yield* countNewResults(result);
}
