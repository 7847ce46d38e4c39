import { call, cancel, fork, put } from 'typed-redux-saga';
import type { AppAction } from '../actionTypes';
import { awaitTaskEnd, takeDone } from './taskEnds';

/**
 * Dispatches an app action and waits for its own DONE. If the action is a change that is already in progress, it joins that run
 * and gets its DONE. Returns `null` if a reducer throws on the DONE. Only for actions that a task handles: others have no DONE.
 */
export function* perform(action: AppAction<object>) {
  const ownAction = { ...action, statuses: { ...action.statuses } };
  const ended = awaitTaskEnd(ownAction);
  // Must listen before the dispatch, because a fast task sends its DONE during it.
  const listener = yield* fork(takeDone, ownAction);
  yield* put(ownAction);
  const done = yield* call(() => Promise.race([listener.toPromise<AppAction>(), ended]));
  yield* cancel(listener);
  return done ?? null;
}
