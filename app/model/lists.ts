import type { Id } from './records/common';

export const idsOf = <Key extends Id>(records: readonly { id: Key }[] | undefined) =>
  (records ?? []).map(({ id }) => id);

/** The distinct values in the order of their first occurrence; records are the same only as the same object. */
export const uniqueArray = <Value>(list: readonly Value[]): Value[] => [...new Set(list)];

/** A copy of the list without its first element equal to the item. */
export function removeListItem<Item>(list: readonly Item[], item: Item): Item[] {
  const first = list.indexOf(item);
  return list.filter((_, index) => index !== first);
}

/** A copy of the list without the item when it was there, else with it at the end. */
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
 * After which row of a list that goes on its next page is asked for. The server may no longer know where one stood that
 * has left, such as a favourite.
 */
export const getPageCursor = ({ results, pages }: PagedRows) =>
  pages && ((results[pages.length - 1] as Id | undefined) ?? pages.cursor);

/** The longest page that the app asks for. */
export const MAX_PAGE_SIZE = 100;

/**
 * A first page that comes again brings as many rows as are held: any of them may have changed on another phone. Where
 * none is asked for, the size of a page is the server's.
 */
export const reloadFilters = <Filters extends { limit?: number }>(
  rows: readonly unknown[],
  { limit, ...filters }: Filters,
) => ({
  ...filters,
  limit: limit && Math.min(Math.max(rows.length, limit), MAX_PAGE_SIZE),
});
