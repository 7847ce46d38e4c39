import { take } from 'typed-redux-saga';
import type { AppAction } from '../actionTypes';

/** Each run of a task has a `statuses` record of its own, which it hands on with the DONE. */
type Run = AppAction['statuses'];

const callers = new WeakMap<Run, (done?: AppAction) => void>();

/** A performed action brings that record. Any other gets it here, or it would take the DONE of its like for its own. */
export const withOwnStatuses = <Action extends AppAction>(action: Action): Action =>
  callers.has(action.statuses) ? action : { ...action, statuses: { ...action.statuses } };

export const awaitTaskEnd = ({ statuses }: AppAction<object>) =>
  new Promise<AppAction | undefined>((resolve) => callers.set(statuses, resolve));

/** `done` is that of the task which this run has joined. */
export const resolveTaskCaller = (run: Run, done?: AppAction) => callers.get(run)?.(done);

export function* takeDone({ statuses }: AppAction<object>) {
  const isOwnDone = (action: { type: unknown; statuses?: unknown }) =>
    action.type === statuses.DONE && action.statuses === statuses;
  return (yield* take(isOwnDone)) as unknown as AppAction;
}
