import type { Task as Running } from 'redux-saga';
import type { ActionPattern } from 'redux-saga/effects';
import { call, cancel, fork, join, takeEvery } from 'typed-redux-saga';
import { type AppAction, isChange } from '../actionTypes';
import { FOR_FORMER_MEMBER, isCutShort, isForFormerMember } from './formerMember';
import { putSafely, reportError } from './reportError';
import { takeDone, taskEnded } from './taskEnds';

export type Task<Action> = (action: Action) => Generator<unknown, unknown, unknown>;

export interface TaskOptions {
  /** For the few tasks that log out themselves and go on, or that serve no member. */
  outlivesLogout?: boolean;
}

/** A task that starts on a later status only follows the action: its end is not the action's. */
const isHandled = (action: { type: string }): action is AppAction =>
  (action as Partial<AppAction>).statuses?.REQUEST === action.type;

function* run<Action extends { type: string }>(
  task: Task<Action>,
  action: Action,
  { outlivesLogout }: TaskOptions,
) {
  if (isForFormerMember(action)) return;
  try {
    if (outlivesLogout) {
      yield* call(task, action);
    } else if ((yield* isCutShort(() => task(action))) && isHandled(action)) {
      // Without its data, which may hold a password.
      yield* call(putSafely, { ...action, ...FOR_FORMER_MEMBER, data: {}, type: action.statuses.DONE });
    }
  } catch (error) {
    reportError(error);
    if (isHandled(action)) yield* call(putSafely, { ...action, type: action.statuses.DONE });
  } finally {
    if (isHandled(action)) taskEnded(action.statuses);
  }
}

/** What was asked last, by the record that it concerns. */
type Latest = Map<unknown, { asked: string; done: Running<AppAction> }>;

/** Runs the steps unless the same was asked last and is under way: its DONE then serves both. */
function* runOnce(action: AppAction, latest: Latest, steps: () => Generator) {
  const record = action.data.id ?? action.id;
  const asked = JSON.stringify(action.data);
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
  yield* steps();
  yield* cancel(done);
  if (latest.get(record)?.done === done) latest.delete(record);
}

/**
 * Starts `task` for every action of the type, but for a change that is under way already. A logout ends the task where
 * it stands, and an error that it doesn't catch is reported; either way its app action gets a DONE, and the watcher goes
 * on.
 */
export function* watchTask<Action extends { type: string }>(
  type: ActionPattern<Action>,
  task: Task<Action>,
  options: TaskOptions = {},
) {
  const latest: Latest = new Map();
  yield* takeEvery(type, (action: Action) => {
    const steps = () => run(task, action, options);
    return isChange(action) && isHandled(action) ? runOnce(action, latest, steps) : steps();
  });
}
