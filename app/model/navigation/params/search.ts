import type { NoParams } from './common';

export type SearchTab = 'listings' | 'sitters' | 'saved';

interface BegunLoad {
  /** The opener has begun the load. */
  skipLoad?: boolean;
}

export interface SearchParams {
  Search: {
    /** The tab shown first. */
    focusedTab?: SearchTab;
  } & BegunLoad;
  /** With a load begun it keeps the search; otherwise it begins anywhere, without filters. */
  SitterSearchListings: BegunLoad;
  Favourites: BegunLoad;
  FavouriteListingsFilters: NoParams;
  FavouriteProfilesFilters: NoParams;
  SearchListings: {
    /** Whose results to show: "default" unless it names a recommended group, "savedSearch" or "notificationFilters". */
    searchType?: string;
    title?: string;
    /** Runs the whole search on opening. */
    forcedUpdate?: boolean;
  } & BegunLoad;
  SavedSearch: NoParams;
}
