import { actions } from '../../actions/actions';
import { serve } from '../../actions/requests/serve';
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
  yield* serve(search.searchListings, () => searchListings);
  yield* serve(search.searchListingsSuggestedGroup, () => searchListingsSuggestedGroup);
  yield* serve(search.updateSearchListingFilters, () => filterListings);
  yield* serve(search.updateSearchListingFiltersLocation, () => filterListingsByLocation);
  yield* serve(search.updateSearchListingFiltersGeoBounds, () => filterListingsByGeoBounds);

  yield* serve(search.searchProfiles, () => searchProfiles);
  yield* serve(search.searchProfilesSuggestedGroup, () => searchProfilesSuggestedGroup);
  yield* serve(search.updateSearchProfilesFilters, () => filterProfiles);
  yield* serve(search.updateSearchProfilesFiltersLocation, () => filterProfilesByLocation);

  yield* serve(search.searchFavouriteListings, () => searchFavouriteListings);
  yield* serve(search.updateFavouriteListingFilters, () => filterFavouriteListings);
  yield* serve(search.searchFavouriteProfiles, () => searchFavouriteProfiles);
  yield* serve(search.updateFavouriteProfilesFilters, () => filterFavouriteProfiles);
  yield* serve(search.searchSavedYourListingProfiles, () => searchSavedYourListingProfiles);

  yield* serve(search.createListingsSavedSearch, () => createListingsSavedSearch);
  yield* serve(search.loadSavedSearchFilters, () => loadSavedSearchFilters);
  yield* serve(search.findPlaceForSavedSearch, () => findPlaceForSavedSearch);
  yield* serve(search.updateListingFiltersAndDoSavedSearch, () => updateListingFiltersAndDoSavedSearch);
}
