import type { ApiAction } from '../actions/actionTypes';
import { furtherPage } from '../actions/requests/furtherPage';
import { endOfPages } from '../model/lists';
import { lookUp } from '../model/lookUp';
import type { Id } from '../model/records/common';
import { RESULTS_PER_PAGE } from '../model/search/options';
import type { ResultList } from '../store/api/search/entries';
import type { RootState } from '../store/types';
import { getAnswer, getProgress } from './app/progress';
import { noItems } from './empty';

/** What the store tells of a list that goes on; its rows may be ids or records. */
export type GoingOn = Pick<ResultList, 'hasMore' | 'count' | 'received' | 'isOutdated'> & {
  results: readonly unknown[];
  pages?: { length: number; cursor?: Id };
};

const notAsked: GoingOn = { results: noItems, hasMore: null, count: 0 };

/** Conversations are counted, and a further page may tell nothing else: the list ends once all of them are held. */
function counted(list: RootState['api']['messages']['inbox']): GoingOn {
  const isAll = list.count > 0 && list.pages !== undefined && list.pages.length >= list.count;
  return isAll ? { ...list, hasMore: false } : list;
}

export const lists = {
  inbox: (state: RootState) => counted(state.api.messages.inbox),
  archive: (state: RootState) => counted(state.api.messages.archive),
  notifications: (state: RootState): GoingOn => state.api.notifications,
  applications: (state: RootState): GoingOn => state.api.sitter.applications,
  /** A search has one for each type. */
  listings: (state: RootState, searchType: string): GoingOn =>
    lookUp(state.api.search.listings, searchType) ?? notAsked,
  profiles: (state: RootState, searchType: string): GoingOn =>
    lookUp(state.api.search.profiles, searchType) ?? notAsked,
  favouriteListings: (state: RootState): GoingOn => state.api.search.favourites.listings,
  favouriteProfiles: (state: RootState): GoingOn => state.api.search.favourites.profiles,
  favouritedYou: (state: RootState): GoingOn => state.api.search.favouritedYou,
};

/** What stands below the rows of a list while more of it is on its way, or when that has failed. */
export type NextPage = 'loading' | 'failed' | undefined;

/**
 * How far a list has come whose first page is asked for with `load`. Rows that answer an earlier question are kept from
 * view, and so are all while the scene hasn't asked (`null`).
 */
export function getPages(state: RootState, list: GoingOn, load: ApiAction | null, rows: readonly unknown[]) {
  const { pages, hasMore, count, results, received = 0, isOutdated = false } = list;
  const cursor = endOfPages(list);
  const first = getProgress(state, load);
  const further = getProgress(state, load && cursor !== undefined ? furtherPage(load, cursor) : null);
  const goesOn = hasMore ?? count > results.length;
  const nextPage: NextPage =
    first.isRunning || further.isRunning
      ? 'loading'
      : first.hasFailed || further.hasFailed
        ? 'failed'
        : undefined;
  return {
    // What is asked for next may have to wait for something else: the last success isn't the answer.
    answer: getAnswer(
      state,
      isOutdated && first.hasSucceeded ? null : load,
      load && !isOutdated ? rows : noItems,
    ),
    nextPage,
    /** Where the next page goes on, and its number; absent before the first page and after the last. */
    cursor: goesOn ? cursor : undefined,
    page: Math.ceil(received / RESULTS_PER_PAGE) + 1,
    isNextAsked: further.isRunning,
    hasNextFailed: further.hasFailed,
    /** With every row gone that was held, there is none to scroll down to. */
    isEmptied: goesOn && pages !== undefined && results.length === 0 && !isOutdated,
  };
}
