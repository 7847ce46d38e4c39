import type { NoParams } from './common';

export type SearchTab = 'listings' | 'sitters' | 'saved';

export interface SearchParams {
  Search: {
    /** The tab shown first. */
    focusedTab?: SearchTab;
  };
  SitterSearchListings: NoParams;
  Favourites: {
    /** The opener has begun the load. */
    skipLoad?: boolean;
  };
  FavouriteListingsFilters: NoParams;
  FavouriteProfilesFilters: NoParams;
  SearchListings: {
    /** Whose results to show: "default" unless it names a recommended group, "savedSearch" or "notificationFilters". */
    searchType?: string;
    title?: string;
    /** Runs the whole search on opening. */
    forcedUpdate?: boolean;
    /** The opener has begun the load. */
    skipLoad?: boolean;
  };
  SavedSearch: NoParams;
}
