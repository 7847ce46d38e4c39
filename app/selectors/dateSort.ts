import { parseDate } from '../model/dates';

const valueAt = (item: unknown, path: readonly string[]) =>
  path.reduce<unknown>((value, name) => (value ? (value as Record<string, unknown>)[name] : undefined), item);

/** Sorts the list in place by the date at the path, latest first. Items without a date come before all others. */
export function assignmentsDateSortHelper<Item>(list: Item[], path = 'startDate'): Item[] {
  const names = path.split('.');
  const instant = (item: Item) => {
    const date = valueAt(item, names);
    return date ? parseDate(date as string).getTime() : Number.POSITIVE_INFINITY;
  };
  return list.sort((a, b) => instant(b) - instant(a) || 0);
}
