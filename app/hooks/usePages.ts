import { useEffect, useEffectEvent } from 'react';
import { shallowEqual, useSelector } from 'react-redux';
import type { ApiAction, AppAction } from '../actions/actionTypes';
import type { Page } from '../actions/app/search';
import { createNextPageLoad } from '../actions/requests/nextPage';
import { reloadFilters } from '../model/lists';
import { getPages, type ListState } from '../selectors/lists';
import type { RootState } from '../store/types';
import { useAnimatedLayout } from './useAnimatedLayout';
import { useAppDispatch } from './useAppDispatch';
import { useMountedLoads } from './useLoad';

type Pages = {
  /** One of `lists`. */
  list: (state: RootState) => ListState;
  /** What loads its first page; `null` while the scene hasn't asked, and the store holds what an earlier visit found. */
  load: ApiAction | null;
  /** The rows as they are drawn. */
  rows: readonly unknown[];
  /** What asks for a page, where that isn't the load itself; without a page, for the first. */
  createLoad?: (page?: Required<Page>) => ApiAction | AppAction<object>;
};

/** The fourth row before the end asks for the next page. */
const ROWS_AHEAD = 4;

/**
 * A list that is loaded page by page. It gives what its `FlatListWithHeaderView` shows, and keeps nothing: the store
 * knows where the list goes on, and how each page has fared.
 *
 *     const pages = usePages({ list: lists.inbox, load: actions.api.messages.load({ filters }), rows });
 *     return <FlatListWithHeaderView {...pages} data={rows} … />
 */
export function usePages({ list, load, rows, createLoad }: Pages) {
  const dispatch = useAppDispatch();
  const { loadState, nextPage, cursor, page, isNextRequested, hasNextFailed, isEmptied } = useSelector(
    (state: RootState) => getPages(state, list(state), load, rows),
    shallowEqual,
  );
  useAnimatedLayout(loadState);

  function getPageLoad(list: ApiAction, next?: Required<Page>) {
    if (createLoad) return createLoad(next);
    if (next) return createNextPageLoad(list, next.startingAfter);
    return { ...list, forceReload: true, filters: reloadFilters(rows, list.filters ?? {}) };
  }
  const next = cursor === undefined ? undefined : { startingAfter: cursor, page };
  const sendLoad = (nextOrFirst?: Required<Page>) => load && dispatch(getPageLoad(load, nextOrFirst));

  useMountedLoads((isWanted) => {
    if (!isWanted || !load) return [];
    if (isWanted(load)) return [getPageLoad(load)];
    return next && hasNextFailed && isWanted(createNextPageLoad(load, next.startingAfter))
      ? [getPageLoad(load, next)]
      : [];
  });

  const reload = useEffectEvent(() => sendLoad());
  useEffect(() => {
    if (isEmptied) reload();
  }, [isEmptied]);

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
