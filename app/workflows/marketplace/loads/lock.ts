import { put } from 'typed-redux-saga';
import type { AppAction } from '../../../actions/actionTypes';
import { generateStatusKey } from '../../../actions/requests/status';
import type { Id } from '../../../model/records/common';
import { taskDone, taskFailed } from '../../taskActions';

const lockedKeys = new Set<string>();

/** Takes the lock for this module and id. Returns false while another task has it. */
export function lockFlow(module: string, id?: Id) {
  const key = generateStatusKey(module, id);
  if (lockedKeys.has(key)) return false;
  lockedKeys.add(key);
  return { delete: () => lockedKeys.delete(key) };
}

/**
 * Reports a load as failed if one of its requests has. Suppresses the error message, because the request has already
 * shown its own.
 */
export function* endLoad(action: AppAction<object>, hasSucceeded: boolean) {
  if (!hasSucceeded) yield* put(taskFailed({ ...action, suppressError: true }));
}

/**
 * Runs the load, which returns whether it has succeeded, and reports a failure as ERROR. If the same load is already
 * running, the action ends at once, and the progress remains that of the running load.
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
