import { put } from 'typed-redux-saga';
import type { AppAction } from '../../../actions/actionTypes';
import { generateStatusKey } from '../../../actions/requests/status';
import type { Id } from '../../../model/records/common';
import { taskDone, taskFailed } from '../../taskActions';

const lockedKeys = new Set<string>();

/** False while another task holds the same lock. */
export function lockFlow(module: string, id?: Id) {
  const key = generateStatusKey(module, id);
  if (lockedKeys.has(key)) return false;
  lockedKeys.add(key);
  return { delete: () => lockedKeys.delete(key) };
}

/** Ends the load as its requests have ended, which have told of their troubles themselves. */
export function* endLoad(action: AppAction<object>, hasSucceeded: boolean) {
  if (!hasSucceeded) yield* put(taskFailed({ ...action, suppressError: true }));
}

/**
 * Runs the load, which gives whether it has succeeded, and ends its action so. While the same load runs, a second one
 * is not queued: it is done at once, and the progress stays that of the first.
 */
export function* loadWithLock(
  action: AppAction<object>,
  id: Id | undefined,
  load: Generator<unknown, boolean>,
) {
  const lock = lockFlow(action.module, id);
  if (!lock) return yield* put(taskDone(action, { isSuperseded: true }));
  try {
    yield* endLoad(action, yield* load);
  } finally {
    lock.delete();
  }
}
