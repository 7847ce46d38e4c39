import type { NoParams } from './common';

export type SearchTab = 'listings' | 'sitters' | 'saved';

interface SkipLoadParams {
  /** Set if the load was already started before the scene opened. */
  skipLoad?: boolean;
}

export interface SearchParams {
  Search: {
    /** The tab shown first. */
    focusedTab?: SearchTab;
  } & SkipLoadParams;
  /** With `skipLoad` the scene shows the current search. Otherwise it starts a new one, anywhere and without filters. */
  SitterSearchListings: SkipLoadParams;
  Favourites: SkipLoadParams;
  FavouriteListingsFilters: NoParams;
  FavouriteProfilesFilters: NoParams;
  SearchListings: {
    /** The search whose results to show: "default", a recommended group, "savedSearch" or "notificationFilters". */
    searchType?: string;
    title?: string;
    /** Runs the whole search when the scene opens, instead of showing the results in the store. */
    forcedUpdate?: boolean;
  } & SkipLoadParams;
  SavedSearch: NoParams;
}
