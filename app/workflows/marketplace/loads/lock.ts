import { put } from 'typed-redux-saga';
import type { AppAction } from '../../../actions/actionTypes';
import { generateStatusKey } from '../../../actions/requests/status';
import type { Id } from '../../../model/records/common';
import { done, failed } from '../../taskActions';

/** Key → whether somebody was turned away. */
const held = new Map<string, boolean>();

export interface Lock {
  /** Whether somebody was turned away since this was last asked. */
  wasMissed(): boolean;
  delete(): void;
}

/** False while another task holds the same lock. */
export function lockFlow(module: string, id?: Id): Lock | false {
  const key = generateStatusKey(module, id);
  const isTaken = held.has(key);
  held.set(key, isTaken);
  if (isTaken) return false;
  return {
    wasMissed() {
      const wasMissed = held.get(key) === true;
      held.set(key, false);
      return wasMissed;
    },
    delete: () => held.delete(key),
  };
}

/** Ends the load as its requests have ended, which have told of their troubles themselves. */
export function* endLoad(action: AppAction<object>, hasSucceeded: boolean) {
  if (!hasSucceeded) yield* put(failed({ ...action, suppressError: true }));
}

/**
 * Runs the load, which gives whether it has succeeded, and ends its action so. While the same load runs, a second one
 * is not queued: it is done at once, and the progress stays that of the first. Where the second may have come with
 * news, the running one ends with `lookAgain`.
 */
export function* loadAlone(
  action: AppAction<object>,
  id: Id | undefined,
  load: Generator<unknown, boolean>,
  lookAgain?: () => Generator,
) {
  const lock = lockFlow(action.module, id);
  if (!lock) return yield* put(done(action, { isOvertaken: true }));
  try {
    const hasSucceeded = yield* load;
    while (lookAgain && lock.wasMissed()) yield* lookAgain();
    yield* endLoad(action, hasSucceeded);
  } finally {
    lock.delete();
  }
}
