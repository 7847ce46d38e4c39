import type { ApiAction } from '../actions/actionTypes';
import { createNextPageLoad } from '../actions/requests/nextPage';
import { getPageCursor } from '../model/lists';
import { lookUp } from '../model/lookUp';
import type { Id } from '../model/records/common';
import { RESULTS_PER_PAGE } from '../model/search/options';
import type { ResultList } from '../store/api/search/entries';
import type { RootState } from '../store/types';
import { getLoadState, getProgress } from './app/progress';
import { noItems } from './empty';

/** The state of a list that is loaded in pages. Its rows may be ids or records. */
export type ListState = Pick<ResultList, 'hasMore' | 'count' | 'received' | 'isOutdated'> & {
  results: readonly unknown[];
  pages?: { length: number; cursor?: Id };
};

const notRequested: ListState = { results: noItems, hasMore: null, count: 0 };

export const lists = {
  inbox: (state: RootState): ListState => state.api.messages.inbox,
  archive: (state: RootState): ListState => state.api.messages.archive,
  notifications: (state: RootState): ListState => state.api.notifications,
  applications: (state: RootState): ListState => state.api.sitter.applications,
  /** Searches have one list for each search type. */
  listings: (state: RootState, searchType: string): ListState =>
    lookUp(state.api.search.listings, searchType) ?? notRequested,
  profiles: (state: RootState, searchType: string): ListState =>
    lookUp(state.api.search.profiles, searchType) ?? notRequested,
  favouriteListings: (state: RootState): ListState => state.api.search.favourites.listings,
  favouriteProfiles: (state: RootState): ListState => state.api.search.favourites.profiles,
  favouritedYou: (state: RootState): ListState => state.api.search.favouritedYou,
};

/** Shown below the rows of a list while a page is loading, or after that has failed. */
export type NextPage = 'loading' | 'failed' | undefined;

/**
 * The state of a list whose first page is requested with `load`. Rows are hidden if they belong to an earlier search, and as
 * long as `load` is `null`, because the scene hasn't requested the list yet.
 */
export function getListState(
  state: RootState,
  list: ListState,
  load: ApiAction | null,
  rows: readonly unknown[],
) {
  const { pages, hasMore, count, results, received = 0, isOutdated = false } = list;
  const cursor = getPageCursor(list);
  const first = getProgress(state, load);
  const further = getProgress(state, load && cursor !== undefined ? createNextPageLoad(load, cursor) : null);
  const hasMorePages = hasMore ?? count > results.length;
  const nextPage: NextPage =
    first.isRunning || further.isRunning
      ? 'loading'
      : first.hasFailed || further.hasFailed
        ? 'failed'
        : undefined;
  return {
    // The request for the new search may have to wait for something else. Until it is sent, the last success belongs to the
    // earlier search.
    loadState: getLoadState(
      state,
      isOutdated && first.hasSucceeded ? null : load,
      load && !isOutdated ? rows : noItems,
    ),
    nextPage,
    /** The cursor and the number of the next page. The cursor is undefined before the first page and after the last one. */
    cursor: hasMorePages ? cursor : undefined,
    page: Math.ceil(received / RESULTS_PER_PAGE) + 1,
    isNextRequested: further.isRunning,
    hasNextFailed: further.hasFailed,
    /**
     * All loaded rows have been removed, but the server has more. The list must be loaded again, because there is nothing left
     * to scroll.
     */
    mustReload: hasMorePages && pages !== undefined && results.length === 0 && !isOutdated,
  };
}
