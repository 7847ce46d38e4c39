import { isRecord } from '../../model/isRecord';

type Values = Record<string, unknown>;

/** The stored value with the keys that it lacks; the very same one when it lacks none. */
function complete(initial: unknown, stored: unknown): unknown {
  if (stored === undefined) return initial;
  if (Array.isArray(initial) && !Array.isArray(stored)) throw new TypeError('A list was expected');
  if (!isRecord(initial)) return stored;
  if (!isRecord(stored)) throw new TypeError('A record was expected');
  const added = Object.keys(initial)
    .map((key) => [key, complete(initial[key], stored[key])] as const)
    .filter(([key, value]) => value !== stored[key]);
  return added.length ? { ...stored, ...Object.fromEntries(added) } : stored;
}

/**
 * Reducers and selectors rely on every list and record of the initial state. A stored record with anything else in
 * their place is unreadable as a whole, since its parts refer to each other.
 */
export function inShapeOf<State extends object>(initial: State, record: Partial<State>): Partial<State> {
  try {
    const fields = Object.entries(record).map(([key, value]) => [
      key,
      complete((initial as Values)[key], value),
    ]);
    return Object.fromEntries(fields);
  } catch {
    return {};
  }
}
