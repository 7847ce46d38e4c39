import { take } from 'typed-redux-saga';
import type { AppAction } from '../actionTypes';

/** Each run of a task has a `statuses` record of its own, which it hands on with the DONE. */
type Run = AppAction['statuses'];

const waiting = new WeakMap<Run, (done?: AppAction) => void>();

/** A performed action brings that record. Any other gets it here, or it would take the DONE of its like for its own. */
export const asOwnRun = <Action extends AppAction>(action: Action): Action =>
  waiting.has(action.statuses) ? action : { ...action, statuses: { ...action.statuses } };

export const endOfTask = ({ statuses }: AppAction<object>) =>
  new Promise<AppAction | undefined>((resolve) => waiting.set(statuses, resolve));

/** `done` is that of the task which this run has joined. */
export const taskEnded = (run: Run, done?: AppAction) => waiting.get(run)?.(done);

export function* takeDone({ statuses }: AppAction<object>) {
  const isOwnDone = (action: { type: unknown; statuses?: unknown }) =>
    action.type === statuses.DONE && action.statuses === statuses;
  return (yield* take(isOwnDone)) as unknown as AppAction;
}
