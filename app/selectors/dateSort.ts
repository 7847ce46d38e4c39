import { parseDate } from '../model/dates';

const valueAt = (item: unknown, path: readonly string[]) =>
  path.reduce<unknown>((value, name) => (value ? (value as Record<string, unknown>)[name] : undefined), item);

/** Sorts the list itself by the date at the path: first what has none, then the latest first. */
export function assignmentsDateSortHelper<Item>(list: Item[], path = 'startDate'): Item[] {
  const names = path.split('.');
  const instant = (item: Item) => {
    const date = valueAt(item, names);
    return date ? parseDate(date as string).getTime() : Number.POSITIVE_INFINITY;
  };
  return list.sort((a, b) => instant(b) - instant(a) || 0);
}
