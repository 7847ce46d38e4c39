import { isRecord } from '../../model/isRecord';

type Values = Record<string, unknown>;

/** The stored value with the keys that it lacks; the very same one when it lacks none. */
function addMissingKeys(initial: unknown, stored: unknown): unknown {
  if (stored === undefined) return initial;
  if (Array.isArray(initial) && !Array.isArray(stored)) throw new TypeError('A list was expected');
  if (!isRecord(initial)) return stored;
  if (!isRecord(stored)) throw new TypeError('A record was expected');
  const added = Object.keys(initial)
    .map((key) => [key, addMissingKeys(initial[key], stored[key])] as const)
    .filter(([key, value]) => value !== stored[key]);
  return added.length ? { ...stored, ...Object.fromEntries(added) } : stored;
}

/** A slice keeps its records by id, some of them in lists, and no deeper than this. */
const DEPTH_OF_ENTRIES = 3;

/** Under an id stands a record, a list or a mark, but never nothing, nor the text of a web page. */
const isEntry = (key: string, value: unknown) =>
  !/^\d+$/.test(key) || (value !== null && typeof value !== 'string');

/** The very same value when all its entries can be read. */
function withoutBadEntries(value: unknown, depth = DEPTH_OF_ENTRIES): unknown {
  if (Array.isArray(value)) return value.includes(null) ? value.filter((entry) => entry !== null) : value;
  if (!isRecord(value) || depth === 0) return value;
  const entries = Object.entries(value);
  const good = entries
    .filter(([key, entry]) => isEntry(key, entry))
    .map(([key, entry]) => [key, withoutBadEntries(entry, depth - 1)] as const);
  const isSame = good.length === entries.length && good.every(([key, entry]) => entry === value[key]);
  return isSame ? value : Object.fromEntries(good);
}

function readSlice(initial: unknown, stored: unknown) {
  try {
    return addMissingKeys(initial, withoutBadEntries(stored));
  } catch {
    return initial;
  }
}

/**
 * Reducers and selectors rely on every list and record of the initial state. What they couldn't read goes alone: an
 * entry, or the slice that holds something else altogether.
 */
export const repairRecord = <State extends object>(initial: State, record: Partial<State>) =>
  Object.fromEntries(
    Object.entries(record).map(([key, value]) => [key, readSlice((initial as Values)[key], value)]),
  ) as Partial<State>;
