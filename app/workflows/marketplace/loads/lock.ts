import { put } from 'typed-redux-saga';
import type { AppAction } from '../../../actions/actionTypes';
import { generateStatusKey } from '../../../actions/requests/status';
import type { Id } from '../../../model/records/common';
import { done, failed } from '../../taskActions';

const held = new Set<string>();

/** False while another task holds the same lock. */
export function lockFlow(module: string, id?: Id) {
  const key = generateStatusKey(module, id);
  if (held.has(key)) return false;
  held.add(key);
  return { delete: () => held.delete(key) };
}

/** Ends the load as its requests have ended, which have told of their troubles themselves. */
export function* endLoad(action: AppAction<object>, hasSucceeded: boolean) {
  if (!hasSucceeded) yield* put(failed({ ...action, suppressError: true }));
}

/**
 * Runs the load, which gives whether it has succeeded, and ends its action so. While the same load runs, a second one
 * is not queued: it is done at once, and the progress stays that of the first.
 */
export function* loadAlone(action: AppAction<object>, id: Id | undefined, load: Generator<unknown, boolean>) {
  const lock = lockFlow(action.module, id);
  if (!lock) return yield* put(done(action, { isOvertaken: true }));
  try {
    yield* endLoad(action, yield* load);
  } finally {
    lock.delete();
  }
}
