import { put, select } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import { perform } from '../../../actions/requests/perform';
import { WITHOUT_PROGRESS } from '../../../actions/requests/withoutProgress';
import type { ParamsOf } from '../../../model/navigation/params';
import type { Id } from '../../../model/records/common';
import { HAS_OPEN_ASSIGNMENTS } from '../../../model/search/favouriteOptions';
import { hasGroupQuery } from '../../../model/search/listingGroups';
import { PETS } from '../../../model/search/options';
import { filtersToOpen } from '../../../model/search/savedSearches';
import {
  DEFAULT_SEARCH_TYPE,
  FAVOURITE_SEARCH_TYPE,
  LISTINGS_RECOMMENDATION,
} from '../../../model/search/searchTypes';
import type { ListingsFilters } from '../../../model/search/storedFilters';
import { selectors } from '../../../selectors/selectors';
import { loadSearchListing } from '../loadSearchListing';
import { type Notice, STOP, type Step } from './notice';
import { mayStillNavigate, openDirectly, reopenScene, resetToSearch } from './opening';

const { app } = actions;

export const navigateToSearch = (params: ParamsOf<'Search'> = {}): Step =>
  function* (notice) {
    const wasOnTop = yield* resetToSearch(notice, params);
    if (!wasOnTop || !notice.isPressed || params.focusedTab !== 'listings') return;
    // The search may have been opened on an earlier day, so it runs again.
    const data = { id: DEFAULT_SEARCH_TYPE, searchType: DEFAULT_SEARCH_TYPE };
    yield* put(app.search.searchListings({ forceReload: true, data }));
  };

export function* loadAndShowListing(notice: Notice) {
  const { listingId: id } = notice.body;
  if (!id) return;
  if (!notice.isPressed)
    return yield* put(actions.api.search.loadListing({ ...WITHOUT_PROGRESS, data: { id } }));
  yield* loadSearchListing(id);
  yield* openDirectly(notice, { scene: 'SitterOwnerListing', params: { id } });
}

/** Searches a recommendation group and opens its results. A group that can't be searched opens the main search instead. */
export function* navigateToSearchListings(notice: Notice) {
  const { body, customKeys, hasBody, isFromCustomKeys, isPressed } = notice;
  if (!isPressed || !(isFromCustomKeys || hasBody)) return;
  const searchType = (isFromCustomKeys ? customKeys.key1 : body.type) ?? '';
  if (!hasGroupQuery(searchType)) return yield* navigateToSearch({ focusedTab: 'listings' })(notice);
  yield* put(app.search.searchListingsSuggestedGroup({ data: { type: searchType } }));
  yield* openDirectly(notice, { scene: 'SearchListings', params: { searchType, skipLoad: true } });
}

export function* navigateToFavourites(notice: Notice) {
  if (!notice.isPressed) return;
  const stored = yield* select(selectors.getSearchListingsFilters, FAVOURITE_SEARCH_TYPE);
  // The member's own choices are stored as well, because the next visit to the favourites returns to them.
  const own = stored.own ?? {
    selectedFilters: stored.selectedFilters,
    selectedSortBy: stored.selectedSortBy,
  };
  const filters = { selectedFilters: [HAS_OPEN_ASSIGNMENTS], selectedSortBy: null, own };
  yield* put(
    app.search.updateFavouriteListingFilters({ data: { filters, searchType: FAVOURITE_SEARCH_TYPE } }),
  );
  yield* openDirectly(notice, { scene: 'Favourites', params: { skipLoad: true } }, {});
}

const anySitBetween = (dateFrom?: string, dateTo?: string): ListingsFilters => ({
  assignments: { reviewing: false, confirmed: false, dateFrom, dateTo },
  pets: PETS.map(({ type }) => ({ type, exclude: false })),
  localAttractions: [],
  homeType: [],
  carIncluded: false,
  disabledAccess: false,
  familyFriendly: false,
  wifiAvailable: [],
});

export function* navigateToDateRange(notice: Notice) {
  const { body, customKeys, isFromCustomKeys, isPressed } = notice;
  if (!isPressed) return STOP;
  const [from, to] = isFromCustomKeys ? [customKeys.key1, customKeys.key2] : [body.dateFrom, body.dateTo];
  if (!from && !to) return;
  const searchType = LISTINGS_RECOMMENDATION.notificationFilters;
  yield* perform(
    app.search.updateSearchListingFilters({
      data: {
        filters: anySitBetween(from, to),
        searchType,
        initialSearchType: searchType,
        updateOnly: true,
        overridePlaceFilters: true,
      },
    }),
  );
  yield* reopenScene(notice, { scene: 'SearchListings', params: { forcedUpdate: true, searchType } });
}

const readSavedSearch = (id: Id) =>
  select((state) => selectors.getSavedSearchFilters(state).find((stored) => stored.id === id));

/** Reloads the list if it lacks the saved search, which may have been saved on another device. */
function* findSavedSearch(id: Id) {
  const stored = yield* readSavedSearch(id);
  if (stored) return stored;
  yield* perform(app.search.loadSavedSearchFilters({ forceReload: true, isInitialCall: true }));
  return yield* readSavedSearch(id);
}

/**
 * In the foreground, this stores the count of new results for the saved search. When pressed, it opens all results of
 * the saved search, or the list of saved searches if there is no such search.
 */
export function* navigateToSavedSearchWithNewAssignments(notice: Notice) {
  const { id, count } = notice.body;
  if (!id) return;
  if (!notice.isPressed) {
    if (typeof count === 'number')
      yield* put(app.settings.setNewResultsForSavedSearch({ data: { id, total: count } }));
    return;
  }
  const savedSearch = yield* findSavedSearch(id);
  const found =
    savedSearch && (yield* perform(app.search.findPlaceForSavedSearch({ data: { savedSearch } })));
  if (!(yield* mayStillNavigate(notice))) return STOP;
  if (!savedSearch) return yield* resetToSearch(notice, { focusedTab: 'saved' });

  const { name: title, filters: saved, place } = found?.newSavedSearch ?? savedSearch;
  yield* put(app.settings.setNewResultsForSavedSearch({ data: { id, total: 0 } }));
  const searchType = LISTINGS_RECOMMENDATION.savedSearch;
  yield* put(
    app.search.updateSearchListingFilters({
      data: {
        filters: { ...filtersToOpen(saved), place },
        searchType,
        updateOnly: true,
        overridePlaceFilters: true,
      },
    }),
  );
  yield* resetToSearch(notice, { focusedTab: 'saved' });
  yield* reopenScene(notice, { scene: 'SearchListings', params: { searchType, title, forcedUpdate: true } });
}
