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
import { carrying, generateAppActions, sending } from '../generateAppAction';

/** Without either, the first page. */
export interface Page {
  /** The last result held: a page that no longer follows it is dropped. */
  startingAfter?: Id;
  page?: number;
}

interface OfSearchType {
  searchType: string;
  /** Names the action's own progress. */
  id?: Id;
}

type Search = OfSearchType & Page;

export interface FiltersTarget extends OfSearchType {
  /** The search whose filters the change starts from, when that is another one. */
  initialSearchType?: string;
}

export interface FiltersChange<Filters> extends FiltersTarget {
  filters: Filters;
  /** Stores the filters; no scene closes and no search runs. */
  updateOnly?: boolean;
  /** The filters bring their own place, or none. For listings only. */
  overridePlaceFilters?: boolean;
}

/** Without a place: anywhere. */
export type PlaceChange = FiltersTarget & { place?: Place | null; distance?: string };
export type BoundsChange = FiltersTarget & { geoBounds: GeoBounds };
type ChoicesChange = { searchType: typeof FAVOURITE_SEARCH_TYPE; filters: FavouriteChoices };

/** Any text, since a notification names it: one that is no group searches nothing. */
type Group = { type?: string };

export const search = generateAppActions({
  searchListings: ['SEARCH_LISTINGS', 'LOAD', carrying<Search & { sort?: readonly SortEntry[] }>()],
  updateSearchListingFilters: [
    'SEARCH_LISTINGS',
    'UPDATE_FILTERS',
    carrying<FiltersChange<ListingsFilters>>(),
  ],
  updateSearchListingFiltersLocation: ['SEARCH_LISTINGS', 'UPDATE_FILTERS_LOCATION', carrying<PlaceChange>()],
  updateSearchListingFiltersGeoBounds: [
    'SEARCH_LISTINGS',
    'UPDATE_FILTERS_GEO_BOUNDS',
    carrying<BoundsChange>(),
  ],
  searchProfiles: ['SEARCH_PROFILES', 'LOAD', carrying<Search>()],
  updateSearchProfilesFilters: [
    'SEARCH_PROFILES',
    'UPDATE_FILTERS',
    carrying<FiltersChange<ProfilesFilters>>(),
  ],
  updateSearchProfilesFiltersLocation: [
    'SEARCH_PROFILES',
    'UPDATE_FILTERS_LOCATION',
    carrying<PlaceChange>(),
  ],
  searchRecommendations: ['SEARCH_RECOMMENDATION', 'LOAD', carrying<Record<never, never>>()],
  searchFavouriteListings: ['SEARCH_FAVORITE_LISTINGS', 'LOAD', carrying<Page>()],
  updateFavouriteListingFilters: ['SEARCH_FAVORITE_LISTINGS', 'UPDATE_FILTERS', carrying<ChoicesChange>()],
  searchFavouriteProfiles: ['SEARCH_FAVORITE_PROFILES', 'LOAD', carrying<Page>()],
  updateFavouriteProfilesFilters: ['SEARCH_FAVORITE_PROFILES', 'UPDATE_FILTERS', carrying<ChoicesChange>()],
  searchSavedYourListingProfiles: ['SEARCH_SAVED_YOUR_LISTING_PROFILES', 'LOAD', carrying<Page>()],
  createListingsSavedSearch: ['SEARCH_LISTINGS_SAVED', 'CREATE', sending<{ name: string }>()],
  updateLastPlaceSearched: ['SEARCH_PLACES', 'UPDATE_LAST', carrying<LastPlace & { searchType: string }>()],
  updateListingsSavedSearch: [
    'SEARCH_SAVED',
    'UPDATE',
    carrying<{ results: readonly SavedSearchFilter[] }>(),
  ],
  findPlaceForSavedSearch: ['SEARCH_SAVED', 'FIND_PLACE', carrying<{ savedSearch: SavedSearchFilter }>()],
  updateListingFiltersAndDoSavedSearch: [
    'SEARCH_SAVED',
    'UPDATE_FILTERS_AND_DO_SAVED_SEARCH',
    carrying<{ result: SavedSearchFilter }>(),
  ],
  loadSavedSearchFilters: ['SEARCH_SAVED', 'LOAD', carrying<Record<never, never>>()],
  searchListingsSuggestedGroup: ['SEARCH', 'SEARCH_LISTINGS_SUGGESTED', carrying<Group>()],
  searchProfilesSuggestedGroup: ['SEARCH', 'SEARCH_PROFILES_SUGGESTED', carrying<Group>()],
});
