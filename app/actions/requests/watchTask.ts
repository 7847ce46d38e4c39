import { call, takeEvery } from 'typed-redux-saga';
import type { AppAction } from '../actionTypes';
import { putSafely, reportError } from './reportError';
import { taskEnded } from './taskEnds';

type Task<Action> = (action: Action) => Generator<unknown, unknown, unknown>;

function* run<Action extends { type: string }>(task: Task<Action>, action: Action) {
  const { statuses } = action as Partial<AppAction>;
  // A task that starts on a later status only follows the action: its end is not the action's.
  const isHandler = statuses?.REQUEST === action.type;
  try {
    yield* call(task, action);
  } catch (error) {
    reportError(error);
    if (isHandler) yield* call(putSafely, { ...action, type: statuses.DONE });
  } finally {
    if (isHandler) taskEnded(statuses);
  }
}

/**
 * Starts `task` for every action of the type. An error that the task doesn't catch is reported and ends its
 * app action with a DONE; the other tasks go on.
 */
export function* watchTask<Action extends { type: string }>(type: string | string[], task: Task<Action>) {
  yield* takeEvery(type, (action: Action) => run(task, action));
}
