import { useEffect, useState } from 'react';
import type { ApiAction } from '../../../actions/actionTypes';
import type { Page } from '../../../actions/app/search';
import { useAnimatedLayout } from '../../../hooks/useAnimatedLayout';
import { useAnswer, useProgress } from '../../../hooks/useProgress';
import type { Id } from '../../../model/records/common';
import { RESULTS_PER_PAGE } from '../../../model/search/options';

type Results = {
  /** What fills the list; `null` while the scene hasn't asked, and the store holds the results of an earlier visit. */
  request: ApiAction | null;
  /** All that the server sent, repeats included. */
  held: readonly { id: Id }[];
  total: number;
  /** How many rows they make. */
  rows: number;
  /** Without a page, the first. */
  loadPage: (page?: Required<Page>) => void;
  /** The rows are those of another search while a first page is on its way, unless the list is always the same. */
  isAlwaysTheSame?: boolean;
};

/** The fourth row before the end asks for the next page. */
const ROWS_AHEAD = 4;

/**
 * Asks for the results' further pages, one at a time. Gives properties for their list:
 * `<FlatListWithHeaderView {...usePaging({ request, held, total, rows, loadPage })} />`.
 */
export function usePaging({ request, held, total, rows, loadPage, isAlwaysTheSame = false }: Results) {
  const { hasSucceeded, hasFailed } = useProgress(request);
  const [page, setPage] = useState<'loading' | 'failed'>();
  const answer = useAnswer(request, isAlwaysTheSame || hasSucceeded || page ? held : []);

  useAnimatedLayout(hasSucceeded);
  useEffect(() => {
    if (hasSucceeded) setPage(undefined);
    else if (hasFailed) setPage((page) => page && 'failed');
    // A request that follows a failed page unasked is a new search, which the rows held don't belong to.
    else setPage((page) => (page === 'failed' ? undefined : page));
  }, [hasSucceeded, hasFailed]);

  function loadNextPage() {
    const last = held.at(-1);
    if (!last || held.length >= total) return;
    setPage('loading');
    loadPage({ startingAfter: last.id, page: Math.floor(held.length / RESULTS_PER_PAGE) + 1 });
  }

  return {
    answer,
    nextPage: page,
    onRetry: () => (page ? loadNextPage() : loadPage()),
    scrolledToBottomThreshold: { index: Math.max(rows - ROWS_AHEAD, 0) },
    onScrolledToBottom() {
      if (hasSucceeded && !page) loadNextPage();
    },
  };
}
