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

/** What the store tells of a list that goes on; its rows may be ids or records. */
export type ListState = Pick<ResultList, 'hasMore' | 'count' | 'received' | 'isOutdated'> & {
  results: readonly unknown[];
  pages?: { length: number; cursor?: Id };
};

const notRequested: ListState = { results: noItems, hasMore: null, count: 0 };

/** Conversations are counted, and a further page may tell nothing else: the list ends once all of them are held. */
function endWhenComplete(list: RootState['api']['messages']['inbox']): ListState {
  const isAll = list.count > 0 && list.pages !== undefined && list.pages.length >= list.count;
  return isAll ? { ...list, hasMore: false } : list;
}

export const lists = {
  inbox: (state: RootState) => endWhenComplete(state.api.messages.inbox),
  archive: (state: RootState) => endWhenComplete(state.api.messages.archive),
  notifications: (state: RootState): ListState => state.api.notifications,
  applications: (state: RootState): ListState => state.api.sitter.applications,
  /** A search has one for each type. */
  listings: (state: RootState, searchType: string): ListState =>
    lookUp(state.api.search.listings, searchType) ?? notRequested,
  profiles: (state: RootState, searchType: string): ListState =>
    lookUp(state.api.search.profiles, searchType) ?? notRequested,
  favouriteListings: (state: RootState): ListState => state.api.search.favourites.listings,
  favouriteProfiles: (state: RootState): ListState => state.api.search.favourites.profiles,
  favouritedYou: (state: RootState): ListState => state.api.search.favouritedYou,
};

/** What stands below the rows of a list while more of it is on its way, or when that has failed. */
export type NextPage = 'loading' | 'failed' | undefined;

/**
 * How far a list has come whose first page is asked for with `load`. Rows that answer an earlier question are kept from
 * view, and so are all while the scene hasn't asked (`null`).
 */
export function getPages(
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
    // What is asked for next may have to wait for something else: the last success isn't the answer.
    loadState: getLoadState(
      state,
      isOutdated && first.hasSucceeded ? null : load,
      load && !isOutdated ? rows : noItems,
    ),
    nextPage,
    /** Where the next page goes on, and its number; absent before the first page and after the last. */
    cursor: hasMorePages ? cursor : undefined,
    page: Math.ceil(received / RESULTS_PER_PAGE) + 1,
    isNextRequested: further.isRunning,
    hasNextFailed: further.hasFailed,
    /** With every row gone that was held, there is none to scroll down to. */
    isEmptied: hasMorePages && pages !== undefined && results.length === 0 && !isOutdated,
  };
}
