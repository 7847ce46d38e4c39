import type { ApiSuccess } from '../actions/actionTypes';
import { convertIdsAndPositions } from '../model/convertIdsAndPositions';
import { isRecord } from '../model/isRecord';
import { idsOf, uniqueArray } from '../model/lists';
import type { Id } from '../model/records/common';
import {
  basePaginatedInitialResultListState,
  type ListReply,
  type Paging,
  type WithResults,
} from './helpers';

/**
 * A list that the server sends in pages. The next page is requested after the row `pages.cursor`. Adding or removing single
 * records doesn't change this cursor, and reloading the first page usually doesn't either. So the member can scroll on
 * meanwhile.
 */
export interface PagedList extends WithResults, Paging {
  /**
   * The first `length` rows of the list were loaded in pages, and the last of these pages ended with the row `cursor`. Absent
   * until a page has been loaded. In the lists of past sits, a reply with the confirmed sits counts as a first page. If it has no
   * past sits, it removes this field.
   */
  pages?: { length: number; cursor?: Id };
  /** When single records were added, in ms. A page that was requested earlier may lack them. */
  addedAt?: Readonly<Record<Id, number>>;
}

export const emptyPagedList: PagedList = basePaginatedInitialResultListState;

interface Page extends Paging {
  ids: readonly Id[];
  /** The row after which the page was requested; absent for a first page. */
  after?: Id;
  /** The last row of the page. */
  cursor?: Id;
  requestedAt?: number;
}

type PageSuccess = Pick<ApiSuccess<ListReply<{ id: Id }>>, 'data' | 'requestData' | 'requestedAt'>;

export const pageOf = ({ data, requestData, requestedAt }: PageSuccess): Page => {
  const ids = idsOf(data?.results);
  return {
    ids,
    after: requestData?.startingAfter,
    cursor: ids.at(-1),
    hasMore: data?.hasMore ?? null,
    count: data?.count ?? 0,
    requestedAt,
  };
};

/** The number of loaded rows before the page. Undefined if the row after which it was requested has left the list. */
function countRowsBefore({ results, pages }: PagedList, after: Id | undefined) {
  if (after === undefined) return 0;
  if (!pages) return undefined;
  if (after === pages.cursor) return pages.length;
  return results.slice(0, pages.length).indexOf(after) + 1 || undefined;
}

/**
 * Replaces the rows between the page's first and last row, so that rows which the server no longer lists there disappear. Rows
 * behind the page stay, unless it is the last page. A page is ignored if the row after which it was requested has left the
 * list.
 */
export function mergePage<List extends PagedList>(list: List, page: Page): List {
  const start = countRowsBefore(list, page.after);
  if (start === undefined) return list;
  const { results, pages = { length: 0 } } = list;
  const { count, hasMore } = page;
  const isLast = hasMore === false || page.cursor === undefined;

  const before = results.slice(0, start);
  const added = uniqueArray(page.ids).filter((id) => !before.includes(id));
  const upToPage = [...before, ...added];
  const pagesEndingHere = { length: upToPage.length, cursor: page.cursor ?? page.after };
  const listedIds = new Set(upToPage);
  // Only single records that were added after the request of this page may follow it. All other rows are gone from the server,
  // or load again with the next pages.
  if (isLast || !list.pages) {
    const { requestedAt = Number.POSITIVE_INFINITY } = page;
    const addedSince = results.filter((id) => !listedIds.has(id) && (list.addedAt?.[id] ?? 0) > requestedAt);
    return { ...list, count, hasMore, results: [...upToPage, ...addedSince], pages: pagesEndingHere };
  }

  const rowsBehind = results.slice(start, pages.length);
  const overlapEnd = Math.max(...added.map((id) => rowsBehind.indexOf(id)), -1) + 1;
  const rest = rowsBehind.slice(overlapEnd).filter((id) => !listedIds.has(id));
  const single = results.slice(pages.length).filter((id) => !listedIds.has(id));
  const next = { ...list, count, results: [...upToPage, ...rest, ...single] };
  if (rest.length && overlapEnd) {
    // More rows may follow even if the list had ended. For example, another phone may have taken a conversation out of the
    // archive.
    const hasMoreRows = list.hasMore || count > next.results.length;
    return { ...next, hasMore: hasMoreRows, pages: { ...pages, length: upToPage.length + rest.length } };
  }
  // If the page has no row in common with the rows behind it, there may be unknown rows in between. So the next page is
  // requested after this one. If the page ends with the last row that was loaded before, the former cursor stays, even if its
  // row has been removed from the list. Otherwise a next page that is in flight, and was requested with that cursor, would be
  // ignored.
  const endsAsBefore = page.cursor === rowsBehind.at(-1);
  return {
    ...next,
    hasMore,
    pages: endsAsBefore ? { ...pagesEndingHere, cursor: pages.cursor } : pagesEndingHere,
  };
}

/** Adds a single record behind the pages. Returns the same list if it contains the record already. */
export function addRow<List extends WithResults & Pick<PagedList, 'addedAt'>>(list: List, id: Id): List {
  if (list.results.includes(id)) return list;
  const longer = { ...list, results: [...list.results, id] };
  return 'hasMore' in list ? { ...longer, addedAt: { ...list.addedAt, [id]: Date.now() } } : longer;
}

/** Returns the same list if no row is removed. */
export function removeRows<List extends WithResults & Pick<PagedList, 'pages'>>(
  list: List,
  isGone: (id: Id) => boolean,
): List {
  const results = list.results.filter((id) => !isGone(id));
  if (results.length === list.results.length) return list;
  const { pages } = list;
  if (!pages) return { ...list, results };
  const length = list.results.slice(0, pages.length).filter((id) => !isGone(id)).length;
  return { ...list, results, pages: { ...pages, length } };
}

/**
 * Prepares lists from the phone's storage at the start of the app. Their pages count as not loaded, so that the first load
 * replaces them. Earlier versions may have stored ids as numbers and positions as texts, so both are converted.
 */
export const resetPaging = <State extends object>(slices: State): State =>
  Object.fromEntries(
    Object.entries(convertIdsAndPositions(slices)).map(([name, slice]) => {
      if (!isRecord(slice) || !('pages' in slice || 'addedAt' in slice)) return [name, slice];
      const { pages: _pages, addedAt: _addedAt, ...list } = slice;
      return [name, list];
    }),
  ) as State;
