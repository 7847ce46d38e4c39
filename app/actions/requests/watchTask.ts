import { call, takeEvery } from 'typed-redux-saga';
import type { AppAction } from '../actionTypes';
import { FOR_FORMER_MEMBER, isCutShort, isForFormerMember } from './formerMember';
import { putSafely, reportError } from './reportError';
import { taskEnded } from './taskEnds';

export type Task<Action> = (action: Action) => Generator<unknown, unknown, unknown>;

export interface TaskOptions {
  /** For the few tasks that log out themselves and go on, or that serve no member. */
  outlivesLogout?: boolean;
}

function* run<Action extends { type: string }>(
  task: Task<Action>,
  action: Action,
  { outlivesLogout }: TaskOptions,
) {
  if (isForFormerMember(action)) return;
  const { statuses } = action as Partial<AppAction>;
  // A task that starts on a later status only follows the action: its end is not the action's.
  const isHandler = statuses?.REQUEST === action.type;
  try {
    if (outlivesLogout) {
      yield* call(task, action);
    } else if ((yield* isCutShort(() => task(action))) && isHandler) {
      // Without its data, which may hold a password.
      yield* call(putSafely, { ...action, ...FOR_FORMER_MEMBER, data: {}, type: statuses.DONE });
    }
  } catch (error) {
    reportError(error);
    if (isHandler) yield* call(putSafely, { ...action, type: statuses.DONE });
  } finally {
    if (isHandler) taskEnded(statuses);
  }
}

/**
 * Starts `task` for every action of the type. A logout ends the task where it stands, and an error that it
 * doesn't catch is reported; either way its app action gets a DONE, and the watcher goes on.
 */
export function* watchTask<Action extends { type: string }>(
  type: string | string[],
  task: Task<Action>,
  options: TaskOptions = {},
) {
  yield* takeEvery(type, (action: Action) => run(task, action, options));
}
