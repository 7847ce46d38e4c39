import { actionsSettings } from '../../actions/actions';
import { watchTask } from '../../actions/requests/watchTask';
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
import type { SearchAction } from './searchRequest';

const { search } = actionsSettings.app;

/** A task is named by function, so that its module runs at its first action and not at the start. */
const bind = <Name extends keyof typeof search>(
  name: Name,
  task: () => (action: SearchAction<Name>) => Generator<unknown, unknown, unknown>,
) => watchTask(search[name].REQUEST, (action: SearchAction<Name>) => task()(action));

export function* searchWorkflows() {
  yield* bind('searchListings', () => searchListings);
  yield* bind('searchListingsSuggestedGroup', () => searchListingsSuggestedGroup);
  yield* bind('updateSearchListingFilters', () => filterListings);
  yield* bind('updateSearchListingFiltersLocation', () => filterListingsByLocation);
  yield* bind('updateSearchListingFiltersGeoBounds', () => filterListingsByGeoBounds);

  yield* bind('searchProfiles', () => searchProfiles);
  yield* bind('searchProfilesSuggestedGroup', () => searchProfilesSuggestedGroup);
  yield* bind('updateSearchProfilesFilters', () => filterProfiles);
  yield* bind('updateSearchProfilesFiltersLocation', () => filterProfilesByLocation);

  yield* bind('searchFavouriteListings', () => searchFavouriteListings);
  yield* bind('updateFavouriteListingFilters', () => filterFavouriteListings);
  yield* bind('searchFavouriteProfiles', () => searchFavouriteProfiles);
  yield* bind('updateFavouriteProfilesFilters', () => filterFavouriteProfiles);
  yield* bind('searchSavedYourListingProfiles', () => searchSavedYourListingProfiles);

  yield* bind('createListingsSavedSearch', () => createListingsSavedSearch);
  yield* bind('loadSavedSearchFilters', () => loadSavedSearchFilters);
  yield* bind('findPlaceForSavedSearch', () => findPlaceForSavedSearch);
  yield* bind('updateListingFiltersAndDoSavedSearch', () => updateListingFiltersAndDoSavedSearch);
}
