import { put } from 'typed-redux-saga';
import type { AppAction } from '../../../actions/actionTypes';
import { generateStatusKey } from '../../../actions/requests/status';
import type { Id } from '../../../model/records/common';
import { done } from '../../taskActions';

const held = new Set<string>();

export interface Lock {
  delete(): void;
}

/** False while another task holds the same lock. */
export function lockFlow(module: string, id?: Id): Lock | false {
  const key = generateStatusKey(module, id);
  if (held.has(key)) return false;
  held.add(key);
  return { delete: () => held.delete(key) };
}

/** Runs the load and ends its action. While the same load runs, a second one is not queued: it is done at once. */
export function* loadAlone(action: AppAction<object>, id: Id | undefined, load: Generator) {
  const lock = lockFlow(action.module, id);
  try {
    if (lock) yield* load;
    yield* put(done(action));
  } finally {
    if (lock) lock.delete();
  }
}
