/*
 * Connects the search actions to the workflows that carry them out, for listings, profiles,
 * favourites and saved searches. Each `handleAction` call pairs an action creator with a function
 * that returns its workflow. The workflows also reach each other through these pairs: one that
 * calls `perform` with a search action gets the DONE of the workflow registered for it here.
 */
import { actions } from '../../actions/actions';
import { handleAction } from '../../actions/requests/handleAction';
import {
  filterFavouriteListings,
  filterFavouriteProfiles,
  searchFavouriteListings,
  searchFavouriteProfiles,
  searchSavedYourListingProfiles,
} from './favourites';
import {
  filterListings,
  filterListingsByGeoBounds,
  filterListingsByLocation,
  searchListings,
  searchListingsSuggestedGroup,
} from './listings';
import {
  filterProfiles,
  filterProfilesByLocation,
  searchProfiles,
  searchProfilesSuggestedGroup,
} from './profiles';
import {
  createListingsSavedSearch,
  findPlaceForSavedSearch,
  loadSavedSearchFilters,
  updateListingFiltersAndDoSavedSearch,
} from './savedSearches';

const { search } = actions.app;

export function* searchWorkflows() {
  // The count of new results for a saved search also comes through here: `countNewResults`
  // performs `updateSearchListingFilters` first, and then this search with the same search type.
  yield* handleAction(search.searchListings, () => searchListings);
  yield* handleAction(search.searchListingsSuggestedGroup, () => searchListingsSuggestedGroup);
  yield* handleAction(search.updateSearchListingFilters, () => filterListings);
  yield* handleAction(search.updateSearchListingFiltersLocation, () => filterListingsByLocation);
  yield* handleAction(search.updateSearchListingFiltersGeoBounds, () => filterListingsByGeoBounds);

  yield* handleAction(search.searchProfiles, () => searchProfiles);
  yield* handleAction(search.searchProfilesSuggestedGroup, () => searchProfilesSuggestedGroup);
  yield* handleAction(search.updateSearchProfilesFilters, () => filterProfiles);
  yield* handleAction(search.updateSearchProfilesFiltersLocation, () => filterProfilesByLocation);

  yield* handleAction(search.searchFavouriteListings, () => searchFavouriteListings);
  yield* handleAction(search.updateFavouriteListingFilters, () => filterFavouriteListings);
  yield* handleAction(search.searchFavouriteProfiles, () => searchFavouriteProfiles);
  yield* handleAction(search.updateFavouriteProfilesFilters, () => filterFavouriteProfiles);
  yield* handleAction(search.searchSavedYourListingProfiles, () => searchSavedYourListingProfiles);

  yield* handleAction(search.createListingsSavedSearch, () => createListingsSavedSearch);
  yield* handleAction(search.loadSavedSearchFilters, () => loadSavedSearchFilters);
  // `loadSavedSearchFilters` depends on this pair and the next one. For each saved search, it
  // performs `findPlaceForSavedSearch` if no place is stored, and then
  // `updateListingFiltersAndDoSavedSearch`.
  yield* handleAction(search.findPlaceForSavedSearch, () => findPlaceForSavedSearch);
  yield* handleAction(
    search.updateListingFiltersAndDoSavedSearch,
    () => updateListingFiltersAndDoSavedSearch,
  );
}
