import { useEffect, useEffectEvent } from 'react';
import { shallowEqual, useSelector } from 'react-redux';
import type { ApiAction, AppAction } from '../actions/actionTypes';
import type { Page } from '../actions/app/search';
import { furtherPage } from '../actions/requests/furtherPage';
import { overAll } from '../model/lists';
import { type GoingOn, getPages } from '../selectors/lists';
import type { RootState } from '../store/types';
import { useAnimatedLayout } from './useAnimatedLayout';
import { useAppDispatch } from './useAppDispatch';
import { useDrawnLoads } from './useLoad';

type Pages = {
  /** One of `lists`. */
  list: (state: RootState) => GoingOn;
  /** What loads its first page; `null` while the scene hasn't asked, and the store holds what an earlier visit found. */
  load: ApiAction | null;
  /** The rows as they are drawn. */
  rows: readonly unknown[];
  /** What asks for a page, where that isn't the load itself; without a page, for the first. */
  ask?: (page?: Required<Page>) => ApiAction | AppAction<object>;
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
export function usePages({ list, load, rows, ask }: Pages) {
  const dispatch = useAppDispatch();
  const { answer, nextPage, cursor, page, isNextAsked, hasNextFailed, isEmptied } = useSelector(
    (state: RootState) => getPages(state, list(state), load, rows),
    shallowEqual,
  );
  useAnimatedLayout(answer);

  function makeLoad(list: ApiAction, next?: Required<Page>) {
    if (ask) return ask(next);
    if (next) return furtherPage(list, next.startingAfter);
    return { ...list, forceReload: true, filters: overAll(rows, list.filters ?? {}) };
  }
  const next = cursor === undefined ? undefined : { startingAfter: cursor, page };
  const askFor = (further?: Required<Page>) => load && dispatch(makeLoad(load, further));

  useDrawnLoads((isWanted) => {
    if (!isWanted || !load) return [];
    if (isWanted(load)) return [makeLoad(load)];
    return next && hasNextFailed && isWanted(furtherPage(load, next.startingAfter))
      ? [makeLoad(load, next)]
      : [];
  });

  const loadAnew = useEffectEvent(() => askFor());
  useEffect(() => {
    if (isEmptied) loadAnew();
  }, [isEmptied]);

  function onScrolledToBottom() {
    if (next && !isNextAsked) askFor(next);
  }

  return {
    answer,
    nextPage,
    onScrolledToBottom,
    onRetry: () => (hasNextFailed && answer === 'there' ? onScrolledToBottom() : askFor()),
    scrolledToBottomThreshold: { index: Math.max(rows.length - ROWS_AHEAD, 0) },
  };
}
