import type { ApiSuccess } from '../actions/actionTypes';
import { isRecord } from '../model/isRecord';
import { idsOf, uniqueArray } from '../model/lists';
import type { Id } from '../model/records/common';
import { stringifyIds } from '../model/stringifyIds';
import {
  basePaginatedInitialResultListState,
  type ListReply,
  type Paging,
  type WithResults,
} from './helpers';

/**
 * Every list that the server gives page by page. Single records come and go between the pages, and a first page comes
 * again while somebody reads further down: neither moves the place from which the next page goes on.
 */
export interface PagedList extends WithResults, Paging {
  /** The rows that pages have brought come first: so many, the last page ending at `cursor`. Absent before the first. */
  pages?: { length: number; cursor?: Id };
  /** When single records came, in ms: a page that was asked for before doesn't know of them. */
  addedAt?: Readonly<Record<Id, number>>;
}

export const emptyPagedList: PagedList = basePaginatedInitialResultListState;

interface Page extends Paging {
  ids: readonly Id[];
  /** The record that the page follows; a first page has none. */
  after?: Id;
  /** The last record of the answer. */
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

/** How many loaded rows stand before the page; undefined when the list has no such place any more. */
function countRowsBefore({ results, pages }: PagedList, after: Id | undefined) {
  if (after === undefined) return 0;
  if (!pages) return undefined;
  if (after === pages.cursor) return pages.length;
  return results.slice(0, pages.length).indexOf(after) + 1 || undefined;
}

/**
 * A page takes the place of the rows from its first to its last, also of those that the server no longer lists there.
 * What follows stays, unless the page ends the list. An outdated page changes nothing.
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
  const ownPages = { length: upToPage.length, cursor: page.cursor ?? page.after };
  const listedIds = new Set(upToPage);
  // What an earlier run has left counts for nothing once this one has loaded.
  if (isLast || !list.pages) {
    const { requestedAt = Number.POSITIVE_INFINITY } = page;
    const addedSince = results.filter((id) => !listedIds.has(id) && (list.addedAt?.[id] ?? 0) > requestedAt);
    return { ...list, count, hasMore, results: [...upToPage, ...addedSince], pages: ownPages };
  }

  const rowsBehind = results.slice(start, pages.length);
  const overlapEnd = Math.max(...added.map((id) => rowsBehind.indexOf(id)), -1) + 1;
  const rest = rowsBehind.slice(overlapEnd).filter((id) => !listedIds.has(id));
  const single = results.slice(pages.length).filter((id) => !listedIds.has(id));
  const next = { ...list, count, results: [...upToPage, ...rest, ...single] };
  if (rest.length && overlapEnd) {
    // Something may have joined at the end, such as a conversation that another phone has taken out of the archive.
    const hasMoreRows = list.hasMore || count > next.results.length;
    return { ...next, hasMore: hasMoreRows, pages: { ...pages, length: upToPage.length + rest.length } };
  }
  // Without a row in common there may be others in between, which the next page brings. One that is on its way still
  // follows the former cursor, whose row may have left the end.
  const endsAsBefore = page.cursor === rowsBehind.at(-1);
  return { ...next, hasMore, pages: endsAsBefore ? { ...ownPages, cursor: pages.cursor } : ownPages };
}

/** One record of its own accord, behind the pages; the same list when it stands there already. */
export function addRow<List extends WithResults & Pick<PagedList, 'addedAt'>>(list: List, id: Id): List {
  if (list.results.includes(id)) return list;
  const longer = { ...list, results: [...list.results, id] };
  return 'hasMore' in list ? { ...longer, addedAt: { ...list.addedAt, [id]: Date.now() } } : longer;
}

/** The same list when it has none of them. */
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
 * Stored lists as a new run begins with them: their pages count as not loaded, so its first load refreshes them. An earlier
 * version may have kept ids as numbers.
 */
export const resetPaging = <State extends object>(slices: State): State =>
  Object.fromEntries(
    Object.entries(stringifyIds(slices)).map(([name, slice]) => {
      if (!isRecord(slice) || !('pages' in slice || 'addedAt' in slice)) return [name, slice];
      const { pages: _pages, addedAt: _joined, ...list } = slice;
      return [name, list];
    }),
  ) as State;
