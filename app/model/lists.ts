import type { Id } from './records/common';

export const idsOf = <Key extends Id>(records: readonly { id: Key }[] | undefined) =>
  (records ?? []).map(({ id }) => id);

/** The distinct values in the order of their first occurrence. Records are only equal if they are the same object. */
export const uniqueArray = <Value>(list: readonly Value[]): Value[] => [...new Set(list)];

/** A copy of the list without its first element equal to the item. */
export function removeListItem<Item>(list: readonly Item[], item: Item): Item[] {
  const first = list.indexOf(item);
  return list.filter((_, index) => index !== first);
}

/** A copy of the list: without the item if it was there, otherwise with the item at the end. */
export function addRemoveListItem<Item>(list: readonly Item[], item: Item): Item[] {
  return list.includes(item) ? removeListItem(list, item) : [...list, item];
}

export function arraySimpleContentEqual(
  a?: readonly unknown[] | null,
  b?: readonly unknown[] | null,
): boolean {
  return Boolean(a && b && a.length === b.length && a.every((item, index) => item === b[index]));
}

interface PagedRows {
  results: readonly unknown[];
  pages?: { length: number; cursor?: Id };
}

/**
 * The cursor for the next page: the last row in the list that was loaded in a page, not added on its own. The server may not
 * know the position of a row that has been removed since, such as a former favourite.
 */
export const getPageCursor = ({ results, pages }: PagedRows) =>
  pages && ((results[pages.length - 1] as Id | undefined) ?? pages.cursor);

/** The most rows that the app requests at once. */
export const MAX_PAGE_SIZE = 100;

/**
 * Filters for loading a first page again. It covers all rows in the list, because any of them may have changed on
 * another device. Without a `limit` the server decides on the size of the page.
 */
export const reloadFilters = <Filters extends { limit?: number }>(
  rows: readonly unknown[],
  { limit, ...filters }: Filters,
) => ({
  ...filters,
  limit: limit && Math.min(Math.max(rows.length, limit), MAX_PAGE_SIZE),
});
