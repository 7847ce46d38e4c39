import type { Task as Running } from 'redux-saga';
import type { ActionPattern } from 'redux-saga/effects';
import { call, cancel, fork, join, takeEvery } from 'typed-redux-saga';
import { type AppAction, isChange } from '../actionTypes';
import { FOR_FORMER_MEMBER, isCutShort, isForFormerMember } from './formerMember';
import { inWriting } from './inWriting';
import { putSafely, reportError } from './reportError';
import { asOwnRun, takeDone, taskEnded } from './taskEnds';

export type Task<Action> = (action: Action) => Generator<unknown, unknown, unknown>;

export interface TaskOptions {
  /** For the few tasks that log out themselves and go on, or that serve no member. */
  outlivesLogout?: boolean;
}

/** A task that starts on a later status only follows the action: its end is not the action's. */
const isHandled = (action: { type: string }): action is AppAction =>
  (action as Partial<AppAction>).statuses?.REQUEST === action.type;

/** Tells whether a logout has cut the task short. */
function* run<Action extends { type: string }>(
  task: Task<Action>,
  action: Action,
  { outlivesLogout }: TaskOptions,
) {
  if (isForFormerMember(action)) return false;
  try {
    if (!outlivesLogout) return yield* isCutShort(() => task(action));
    yield* call(task, action);
  } catch (error) {
    reportError(error);
  }
  return false;
}

type Steps = () => Generator<unknown, boolean>;

/** The action ends with its task at the latest: a button would else show for the rest of the run that it is under way. */
function* runToEnd(action: AppAction, steps: Steps, done: Running<AppAction>) {
  const isLeft = yield* steps();
  if (done.isRunning()) {
    // Without its data, which may hold a password.
    const ending = isLeft && { ...FOR_FORMER_MEMBER, data: {} };
    yield* call(putSafely, { ...action, ...ending, type: action.statuses.DONE });
  }
  yield* cancel(done);
  taskEnded(action.statuses);
}

/** What was asked last, by the record that it concerns. */
type Latest = Map<unknown, { asked: string | symbol; done: Running<AppAction> }>;

/** Runs the steps unless the same was asked last and is under way: its DONE then serves both. */
function* runOnce(action: AppAction, latest: Latest, steps: Steps) {
  const record = action.data.id ?? action.id;
  const asked = inWriting(action.data);
  const before = latest.get(record);
  if (before?.asked === asked && before.done.isRunning()) {
    try {
      yield* join(before.done);
    } finally {
      taskEnded(action.statuses, before.done.result());
    }
    return;
  }
  const done = yield* fork(takeDone, action);
  latest.set(record, { asked, done });
  yield* runToEnd(action, steps, done);
  if (latest.get(record)?.done === done) latest.delete(record);
}

/**
 * Starts `task` for every action of the type, but for a change that is under way already. A logout ends the task where
 * it stands, and an error that it doesn't catch is reported. Its app action gets a DONE, if the task hasn't sent one, and
 * the watcher goes on.
 */
export function* watchTask<Action extends { type: string }>(
  type: ActionPattern<Action>,
  task: Task<Action>,
  options: TaskOptions = {},
) {
  const latest: Latest = new Map();
  yield* takeEvery(type, function* (asked: Action) {
    const action = isHandled(asked) ? asOwnRun(asked) : asked;
    const steps = () => run(task, action, options);
    if (!isHandled(action)) yield* steps();
    else if (isChange(action)) yield* runOnce(action, latest, steps);
    else yield* runToEnd(action, steps, yield* fork(takeDone, action));
  });
}
