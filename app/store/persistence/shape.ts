import { isRecord } from '../../model/isRecord';

type Values = Record<string, unknown>;

/**
 * Adds the keys that only the initial state has. Returns the same value if there are none. Throws if the initial state has a
 * list or an object where the stored value has something else.
 */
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

/** Slices have their records at most this many levels deep. */
const DEPTH_OF_ENTRIES = 3;

/** A key of digits is an id. Its value may be a record, a list or a flag, but never null or a string, such as an HTML page. */
const isValidEntry = (key: string, value: unknown) =>
  !/^\d+$/.test(key) || (value !== null && typeof value !== 'string');

/** Removes invalid entries. Returns the same value if there are none. */
function withoutBadEntries(value: unknown, depth = DEPTH_OF_ENTRIES): unknown {
  if (Array.isArray(value)) return value.includes(null) ? value.filter((entry) => entry !== null) : value;
  if (!isRecord(value) || depth === 0) return value;
  const entries = Object.entries(value);
  const good = entries
    .filter(([key, entry]) => isValidEntry(key, entry))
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
 * Repairs a record from the phone's storage, since reducers and selectors rely on every list and object of the initial state.
 * Invalid entries are removed, missing keys are added, and a slice of the wrong type is reset.
 */
export const repairRecord = <State extends object>(initial: State, record: Partial<State>) =>
  Object.fromEntries(
    Object.entries(record).map(([key, value]) => [key, readSlice((initial as Values)[key], value)]),
  ) as Partial<State>;
