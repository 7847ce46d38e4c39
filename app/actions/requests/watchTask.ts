import type { Task as Running } from 'redux-saga';
import type { ActionPattern } from 'redux-saga/effects';
import { call, cancel, fork, join, takeEvery } from 'typed-redux-saga';
import { type AppAction, isChange } from '../actionTypes';
import { comparisonKey } from './comparisonKey';
import { FOR_LOGGED_OUT_MEMBER, isForLoggedOutMember, runUntilLogout } from './memberSession';
import { putSafely, reportError } from './reportError';
import { resolveTaskCaller, takeDone, withOwnStatuses } from './taskEnds';

export type TaskFunction<Action> = (action: Action) => Generator<unknown, unknown, unknown>;

export interface TaskOptions {
  /** For the few tasks that log out themselves and go on, or that serve no member. */
  outlivesLogout?: boolean;
}

/** A task that starts on a later status only follows the action: its end is not the action's. */
const isRequestAction = (action: { type: string }): action is AppAction =>
  (action as Partial<AppAction>).statuses?.REQUEST === action.type;

/** Tells whether a logout has cut the task short. */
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

/** The action ends with its task at the latest: a button would else show for the rest of the run that it is under way. */
function* runToEnd(action: AppAction, steps: Steps, doneListener: Running<AppAction>) {
  const hasLoggedOut = yield* steps();
  if (doneListener.isRunning()) {
    // Without its data, which may hold a password.
    const logoutFields = hasLoggedOut && { ...FOR_LOGGED_OUT_MEMBER, data: {} };
    yield* call(putSafely, { ...action, ...logoutFields, type: action.statuses.DONE });
  }
  yield* cancel(doneListener);
  resolveTaskCaller(action.statuses);
}

/** What was asked last, by the record that it concerns. */
type Latest = Map<unknown, { dataKey: string | symbol; doneListener: Running<AppAction> }>;

/** Runs the steps unless the same was asked last and is under way: its DONE then serves both. */
function* runOnce(action: AppAction, latest: Latest, steps: Steps) {
  const record = action.data.id ?? action.id;
  const dataKey = comparisonKey(action.data);
  const latestRun = latest.get(record);
  if (latestRun?.dataKey === dataKey && latestRun.doneListener.isRunning()) {
    try {
      yield* join(latestRun.doneListener);
    } finally {
      resolveTaskCaller(action.statuses, latestRun.doneListener.result());
    }
    return;
  }
  const doneListener = yield* fork(takeDone, action);
  latest.set(record, { dataKey, doneListener });
  yield* runToEnd(action, steps, doneListener);
  if (latest.get(record)?.doneListener === doneListener) latest.delete(record);
}

/**
 * Starts `task` for every action of the type, but for a change that is under way already. A logout ends the task where
 * it stands, and an error that it doesn't catch is reported. Its app action gets a DONE, if the task hasn't sent one, and
 * the watcher goes on.
 */
export function* watchTask<Action extends { type: string }>(
  type: ActionPattern<Action>,
  task: TaskFunction<Action>,
  options: TaskOptions = {},
) {
  const latest: Latest = new Map();
  yield* takeEvery(type, function* (dispatched: Action) {
    const action = isRequestAction(dispatched) ? withOwnStatuses(dispatched) : dispatched;
    const steps = () => run(task, action, options);
    if (!isRequestAction(action)) yield* steps();
    else if (isChange(action)) yield* runOnce(action, latest, steps);
    else yield* runToEnd(action, steps, yield* fork(takeDone, action));
  });
}
