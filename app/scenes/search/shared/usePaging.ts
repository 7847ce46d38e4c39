import { useEffect, useState } from 'react';
import type { Page } from '../../../actions/app/search';
import { useAnimatedLayout } from '../../../hooks/useAnimatedLayout';
import type { Id } from '../../../model/records/common';
import { RESULTS_PER_PAGE } from '../../../model/search/options';

type Results = {
  /** Whether the list's last request has succeeded. While it hasn't, a loader shows and nothing is asked. */
  isLoaded: boolean;
  /** That request has failed: "Try again" stands in the loader's place. */
  hasFailed?: boolean;
  /** All that the server sent, repeats included. */
  held: readonly { id: Id }[];
  total: number;
  /** How many rows they make. */
  rows: number;
  /** Without a page, the first. */
  loadPage: (page?: Required<Page>) => void;
};

/** The fourth row before the end asks for the next page. */
const ROWS_AHEAD = 4;

/**
 * Asks for the results' further pages, one at a time. Gives properties for their list:
 * `<FlatListWithHeaderView {...usePaging({ isLoaded, held, total, rows, loadPage })} />`.
 */
export function usePaging({ isLoaded, hasFailed = false, held, total, rows, loadPage }: Results) {
  const [page, setPage] = useState<'asked' | 'failed'>();
  const isPaging = page !== undefined;

  useAnimatedLayout(isLoaded);
  useEffect(() => {
    if (isLoaded) setPage(undefined);
    else if (hasFailed) setPage((page) => page && 'failed');
    // A request that follows a failed page unasked is a new search, which the rows held don't belong to.
    else setPage((page) => (page === 'failed' ? undefined : page));
  }, [isLoaded, hasFailed]);

  function loadNextPage() {
    const last = held.at(-1);
    if (!last || held.length >= total) return;
    setPage('asked');
    loadPage({ startingAfter: last.id, page: Math.floor(held.length / RESULTS_PER_PAGE) + 1 });
  }

  return {
    isLoading: !isLoaded && !isPaging,
    showFooterLoading: isPaging,
    hasFailed,
    onRetry: () => (isPaging ? loadNextPage() : loadPage()),
    scrolledToBottomThreshold: { index: Math.max(rows - ROWS_AHEAD, 0) },
    onScrolledToBottom() {
      if (isLoaded && !isPaging) loadNextPage();
    },
  };
}
