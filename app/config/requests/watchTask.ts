import { call, takeEvery } from 'typed-redux-saga';
import type { AppAction } from '../actionTypes';
import { putSafely, reportError } from './reportError';
import { taskEnded } from './taskEnds';

type Task<Action> = (action: Action) => Generator<unknown, unknown, unknown>;

function* run<Action extends { type: string }>(task: Task<Action>, action: Action) {
  const { statuses } = action as Partial<AppAction>;
  try {
    yield* call(task, action);
  } catch (error) {
    reportError(error);
    if (statuses) yield* call(putSafely, { ...action, type: statuses.DONE });
  } finally {
    taskEnded(action as Partial<AppAction>);
  }
}

/**
 * Starts `task` for every action of the type. An error that the task doesn't catch is reported and ends its
 * app action with a DONE; the other tasks go on.
 */
export function* watchTask<Action extends { type: string }>(type: string | string[], task: Task<Action>) {
  yield* takeEvery(type, (action: Action) => run(task, action));
}
