import type { Id } from '../../model/records/common';
import type { SavedSearchFilter } from '../../model/search/savedSearches';
import type { FAVOURITE_SEARCH_TYPE } from '../../model/search/searchTypes';
import type {
  FavouriteChoices,
  LastPlace,
  ListingsFilters,
  Place,
  ProfilesFilters,
} from '../../model/search/storedFilters';
import type { SortEntry } from '../../model/sorting';
import type { GeoBounds } from '../../platform/map/types';
import { asChange, generateAppActions, withData } from '../generateAppAction';

/** The page of results to load. Without any field, the first one. */
export interface Page {
  /** Id of the last result in the store. The page is ignored if the results have changed when it arrives. */
  startingAfter?: Id;
  page?: number;
}

interface SearchTarget {
  searchType: string;
  /** Gives the action a progress of its own. */
  id?: Id;
}

type Search = SearchTarget & Page;

export interface FiltersTarget extends SearchTarget {
  /** Another search type, whose filters are copied before the change. */
  initialSearchType?: string;
}

export interface FiltersChange<Filters> extends FiltersTarget {
  filters: Filters;
  /** Only stores the filters, without closing the scene or searching. */
  updateOnly?: boolean;
  /** For listings: replaces the stored place too, even if the new filters have none. */
  overridePlaceFilters?: boolean;
}

/** Without a place, the search covers the whole world. */
export type PlaceChange = FiltersTarget & { place?: Place | null; distance?: string };
export type BoundsChange = FiltersTarget & { geoBounds: GeoBounds };
type ChoicesChange = { searchType: typeof FAVOURITE_SEARCH_TYPE; filters: FavouriteChoices };

/** The name of a recommendation group. It may come from a notification. An unknown name starts no search. */
type Group = { type?: string };

export const search = generateAppActions({
  searchListings: ['SEARCH_LISTINGS', 'LOAD', withData<Search & { sort?: readonly SortEntry[] }>()],
  updateSearchListingFilters: [
    'SEARCH_LISTINGS',
    'UPDATE_FILTERS',
    withData<FiltersChange<ListingsFilters>>(),
  ],
  updateSearchListingFiltersLocation: ['SEARCH_LISTINGS', 'UPDATE_FILTERS_LOCATION', withData<PlaceChange>()],
  updateSearchListingFiltersGeoBounds: [
    'SEARCH_LISTINGS',
    'UPDATE_FILTERS_GEO_BOUNDS',
    withData<BoundsChange>(),
  ],
  searchProfiles: ['SEARCH_PROFILES', 'LOAD', withData<Search>()],
  updateSearchProfilesFilters: [
    'SEARCH_PROFILES',
    'UPDATE_FILTERS',
    withData<FiltersChange<ProfilesFilters>>(),
  ],
  updateSearchProfilesFiltersLocation: [
    'SEARCH_PROFILES',
    'UPDATE_FILTERS_LOCATION',
    withData<PlaceChange>(),
  ],
  searchRecommendations: ['SEARCH_RECOMMENDATION', 'LOAD', withData<Record<never, never>>()],
  searchFavouriteListings: ['SEARCH_FAVORITE_LISTINGS', 'LOAD', withData<Page>()],
  updateFavouriteListingFilters: ['SEARCH_FAVORITE_LISTINGS', 'UPDATE_FILTERS', withData<ChoicesChange>()],
  searchFavouriteProfiles: ['SEARCH_FAVORITE_PROFILES', 'LOAD', withData<Page>()],
  updateFavouriteProfilesFilters: ['SEARCH_FAVORITE_PROFILES', 'UPDATE_FILTERS', withData<ChoicesChange>()],
  searchSavedYourListingProfiles: ['SEARCH_SAVED_YOUR_LISTING_PROFILES', 'LOAD', withData<Page>()],
  createListingsSavedSearch: ['SEARCH_LISTINGS_SAVED', 'CREATE', asChange<{ name: string }>()],
  updateLastPlaceSearched: ['SEARCH_PLACES', 'UPDATE_LAST', withData<LastPlace & { searchType: string }>()],
  updateListingsSavedSearch: [
    'SEARCH_SAVED',
    'UPDATE',
    withData<{ results: readonly SavedSearchFilter[] }>(),
  ],
  findPlaceForSavedSearch: ['SEARCH_SAVED', 'FIND_PLACE', withData<{ savedSearch: SavedSearchFilter }>()],
  updateListingFiltersAndDoSavedSearch: [
    'SEARCH_SAVED',
    'UPDATE_FILTERS_AND_DO_SAVED_SEARCH',
    withData<{ result: SavedSearchFilter }>(),
  ],
  loadSavedSearchFilters: ['SEARCH_SAVED', 'LOAD', withData<Record<never, never>>()],
  searchListingsSuggestedGroup: ['SEARCH', 'SEARCH_LISTINGS_SUGGESTED', withData<Group>()],
  searchProfilesSuggestedGroup: ['SEARCH', 'SEARCH_PROFILES_SUGGESTED', withData<Group>()],
});
