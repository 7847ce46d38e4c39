import type { NoParams } from './common';

export type SearchTab = 'listings' | 'sitters' | 'saved';

interface SkipLoadParams {
  /** The opener has begun the load. */
  skipLoad?: boolean;
}

export interface SearchParams {
  Search: {
    /** The tab shown first. */
    focusedTab?: SearchTab;
  } & SkipLoadParams;
  /** With a load begun it keeps the search; otherwise it begins anywhere, without filters. */
  SitterSearchListings: SkipLoadParams;
  Favourites: SkipLoadParams;
  FavouriteListingsFilters: NoParams;
  FavouriteProfilesFilters: NoParams;
  SearchListings: {
    /** Whose results to show: "default" unless it names a recommended group, "savedSearch" or "notificationFilters". */
    searchType?: string;
    title?: string;
    /** Runs the whole search on opening. */
    forcedUpdate?: boolean;
  } & SkipLoadParams;
  SavedSearch: NoParams;
}
