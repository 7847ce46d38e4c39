import { useEffect, useState } from 'react';
import type { Page } from '../../../actions/app/search';
import { useAnimatedLayout } from '../../../hooks/useAnimatedLayout';
import type { Id } from '../../../model/records/common';
import { RESULTS_PER_PAGE } from '../../../model/search/options';

type Results = {
  /** Whether the list's last request has succeeded. While it hasn't, a loader shows and nothing is asked. */
  isLoaded: boolean;
  /** All that the server sent, repeats included. */
  held: readonly { id: Id }[];
  total: number;
  /** How many rows they make. */
  rows: number;
  loadPage: (page: Required<Page>) => void;
};

/** The fourth row before the end asks for the next page. */
const ROWS_AHEAD = 4;

/**
 * Asks for the results' further pages, one at a time. Gives properties for their list:
 * `<FlatListWithHeaderView {...usePaging({ isLoaded, held, total, rows, loadPage })} />`.
 */
export function usePaging({ isLoaded, held, total, rows, loadPage }: Results) {
  const [isPaging, setPaging] = useState(false);

  useAnimatedLayout(isLoaded);
  useEffect(() => {
    if (isLoaded) setPaging(false);
  }, [isLoaded]);

  function onScrolledToBottom() {
    const last = held.at(-1);
    if (!last || held.length >= total || isPaging || !isLoaded) return;
    setPaging(true);
    loadPage({ startingAfter: last.id, page: Math.floor(held.length / RESULTS_PER_PAGE) + 1 });
  }

  return {
    isLoading: !isLoaded && !isPaging,
    showFooterLoading: isPaging,
    scrolledToBottomThreshold: { index: Math.max(rows - ROWS_AHEAD, 0) },
    onScrolledToBottom,
  };
}
