import { call, cancel, fork, put } from 'typed-redux-saga';
import type { AppAction } from '../actionTypes';
import { awaitTaskEnd, takeDone } from './taskEnds';

/**
 * Dispatches an app action and waits for its own DONE, whoever else runs the same; one that sends and has joined its
 * like gets that one's. Gives `null` when the store couldn't take it. Only for actions that a task handles: nothing ends
 * the others.
 */
export function* perform(action: AppAction<object>) {
  const ownAction = { ...action, statuses: { ...action.statuses } };
  const ended = awaitTaskEnd(ownAction);
  // Listens before the dispatch, during which a quick handler may already be done.
  const listener = yield* fork(takeDone, ownAction);
  yield* put(ownAction);
  const done = yield* call(() => Promise.race([listener.toPromise<AppAction>(), ended]));
  yield* cancel(listener);
  return done ?? null;
}
