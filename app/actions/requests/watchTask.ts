import type { Task } from 'redux-saga';
import type { ActionPattern } from 'redux-saga/effects';
import { call, cancel, fork, join, takeEvery } from 'typed-redux-saga';
import { type AppAction, isChange } from '../actionTypes';
import { comparisonKey } from './comparisonKey';
import { FOR_LOGGED_OUT_MEMBER, isForLoggedOutMember, runUntilLogout } from './memberSession';
import { putSafely, reportError } from './reportError';
import { resolveTaskCaller, takeDone, withOwnStatuses } from './taskEnds';

export type TaskFunction<Action> = (action: Action) => Generator<unknown, unknown, unknown>;

export interface TaskOptions {
  /** A logout doesn't cancel the task. For tasks that log out themselves, and for those that work without a member. */
  outlivesLogout?: boolean;
}

/**
 * Whether this is the REQUEST of an app action. Only the task that starts on it ends with the action's DONE. A task that starts
 * on a later status, such as SUCCESS, must not dispatch one.
 */
const isRequestAction = (action: { type: string }): action is AppAction =>
  (action as Partial<AppAction>).statuses?.REQUEST === action.type;

/** Returns whether a logout has cancelled the task. */
function* run<Action extends { type: string }>(
  task: TaskFunction<Action>,
  action: Action,
  { outlivesLogout }: TaskOptions,
) {
  if (isForLoggedOutMember(action)) return false;
  try {
    if (!outlivesLogout) return yield* runUntilLogout(() => task(action));
    yield* call(task, action);
  } catch (error) {
    reportError(error);
  }
  return false;
}

type Steps = () => Generator<unknown, boolean>;

/** Runs the steps, then dispatches the DONE if the task hasn't. Without a DONE, a button would show progress for ever. */
function* runToEnd(action: AppAction, steps: Steps, doneListener: Task<AppAction>) {
  const hasLoggedOut = yield* steps();
  if (doneListener.isRunning()) {
    // The data is removed, because it may contain a password.
    const logoutFields = hasLoggedOut && { ...FOR_LOGGED_OUT_MEMBER, data: {} };
    yield* call(putSafely, { ...action, ...logoutFields, type: action.statuses.DONE });
  }
  yield* cancel(doneListener);
  resolveTaskCaller(action.statuses);
}

/** The id of a record → the latest run that changes it. */
type LatestRuns = Map<unknown, { dataKey: string | symbol; doneListener: Task<AppAction> }>;

/** Runs the steps. If the record's latest run has the same data and isn't done yet, the action gets that run's DONE instead. */
function* runOnce(action: AppAction, latestRuns: LatestRuns, steps: Steps) {
  const recordId = action.data.id ?? action.id;
  const dataKey = comparisonKey(action.data);
  const latestRun = latestRuns.get(recordId);
  if (latestRun?.dataKey === dataKey && latestRun.doneListener.isRunning()) {
    try {
      yield* join(latestRun.doneListener);
    } finally {
      resolveTaskCaller(action.statuses, latestRun.doneListener.result());
    }
    return;
  }
  const doneListener = yield* fork(takeDone, action);
  latestRuns.set(recordId, { dataKey, doneListener });
  yield* runToEnd(action, steps, doneListener);
  if (latestRuns.get(recordId)?.doneListener === doneListener) latestRuns.delete(recordId);
}

/**
 * Starts `task` for every action of the type, except for a change that is already in progress. A logout cancels the task. An
 * error that it doesn't catch is reported. In any case its app action gets a DONE, and the watcher goes on.
 */
export function* watchTask<Action extends { type: string }>(
  type: ActionPattern<Action>,
  task: TaskFunction<Action>,
  options: TaskOptions = {},
) {
  const latestRuns: LatestRuns = new Map();
  yield* takeEvery(type, function* (dispatched: Action) {
    const action = isRequestAction(dispatched) ? withOwnStatuses(dispatched) : dispatched;
    const steps = () => run(task, action, options);
    if (!isRequestAction(action)) yield* steps();
    else if (isChange(action)) yield* runOnce(action, latestRuns, steps);
    else yield* runToEnd(action, steps, yield* fork(takeDone, action));
  });
}
