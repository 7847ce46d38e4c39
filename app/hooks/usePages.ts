import { useEffect, useEffectEvent } from 'react';
import { shallowEqual, useSelector, useStore } from 'react-redux';
import type { ApiAction, AppAction } from '../actions/actionTypes';
import type { Page } from '../actions/app/search';
import { createNextPageLoad } from '../actions/requests/nextPage';
import { isOlderThan } from '../model/dates';
import { reloadFilters } from '../model/lists';
import { getListState, type ListState } from '../selectors/lists';
import { selectors } from '../selectors/selectors';
import type { RootState } from '../store/types';
import { useAnimatedLayout } from './useAnimatedLayout';
import { useAppDispatch } from './useAppDispatch';
import { useMountedLoads } from './useLoad';

type Pages = {
  /** One of the selectors in `lists` (`selectors/lists.ts`). */
  list: (state: RootState) => ListState;
  /** Loads the first page. `null` before the scene has sent a request; the store may then have results of an earlier visit. */
  load: ApiAction | null;
  /** The rendered rows. */
  rows: readonly unknown[];
  /** Creates the action to dispatch for a page, if that isn't `load`. Without an argument, for the first page. */
  createLoad?: (page?: Required<Page>) => ApiAction | AppAction<object>;
};

/** The next page is requested when the fourth row from the end comes into view. */
const ROWS_AHEAD = 4;

/**
 * In hours. If a list is out of date, `usePages` only loads it again if its reply is older than this, because lists are large and
 * the member may be reading. The inbox, the notifications, the open conversation and the sitter's applications reload whatever
 * their age, because other code loads them too.
 */
export const LIST_VALIDITY = 1;

/**
 * A list that is loaded page by page. Returns props for its `FlatListWithHeaderView`. The hook has no state of its own, because
 * the store has the cursor and each page's request status.
 *
 *     const pages = usePages({ list: lists.inbox, load: actions.api.messages.load({ filters }), rows });
 *     return <FlatListWithHeaderView {...pages} data={rows} … />
 */
export function usePages({ list, load, rows, createLoad }: Pages) {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  const { loadState, nextPage, cursor, page, isNextRequested, hasNextFailed, mustReload } = useSelector(
    (state: RootState) => getListState(state, list(state), load, rows),
    shallowEqual,
  );
  useAnimatedLayout(loadState);

  function getPageLoad(firstLoad: ApiAction, next?: Required<Page>) {
    if (createLoad) return createLoad(next);
    if (next) return createNextPageLoad(firstLoad, next.startingAfter);
    return { ...firstLoad, forceReload: true, filters: reloadFilters(rows, firstLoad.filters ?? {}) };
  }
  const next = cursor === undefined ? undefined : { startingAfter: cursor, page };
  const sendLoad = (pageToLoad?: Required<Page>) => load && dispatch(getPageLoad(load, pageToLoad));

  useMountedLoads((isWanted) => {
    if (!load) return [];
    if (!isWanted) {
      const date = selectors.app.getLastLoadTime(store.getState(), load);
      // A search replaces all of its pages with the first one. The member may be reading a later one.
      const hasOnePage = page <= 2;
      return date && hasOnePage && isOlderThan({ date, hours: LIST_VALIDITY }) ? [getPageLoad(load)] : [];
    }
    if (isWanted(load)) return [getPageLoad(load)];
    return next && hasNextFailed && isWanted(createNextPageLoad(load, next.startingAfter))
      ? [getPageLoad(load, next)]
      : [];
  });

  const reload = useEffectEvent(() => sendLoad());
  useEffect(() => {
    if (mustReload) reload();
  }, [mustReload]);

  function onScrolledToBottom() {
    if (next && !isNextRequested) sendLoad(next);
  }

  return {
    loadState,
    nextPage,
    onScrolledToBottom,
    onRetry: () => (hasNextFailed && loadState === 'ready' ? onScrolledToBottom() : sendLoad()),
    scrolledToBottomThreshold: { index: Math.max(rows.length - ROWS_AHEAD, 0) },
  };
}
