import { take } from 'typed-redux-saga';
import type { AppAction } from '../actionTypes';

/** Each run of a task has a `statuses` object of its own, also in its DONE. The object's identity serves as the run's id. */
type RunId = AppAction['statuses'];

const callers = new WeakMap<RunId, (done?: AppAction) => void>();

/**
 * Gives an action its own `statuses`, unless `perform` has already done so. Otherwise two runs of the same action would take
 * each other's DONE for their own.
 */
export const withOwnStatuses = <Action extends AppAction>(action: Action): Action =>
  callers.has(action.statuses) ? action : { ...action, statuses: { ...action.statuses } };

export const awaitTaskEnd = ({ statuses }: AppAction<object>) =>
  new Promise<AppAction | undefined>((resolve) => callers.set(statuses, resolve));

/** `done` is the DONE of another run, which this one has joined. */
export const resolveTaskCaller = (runId: RunId, done?: AppAction) => callers.get(runId)?.(done);

export function* takeDone({ statuses }: AppAction<object>) {
  const isOwnDone = (action: { type: unknown; statuses?: unknown }) =>
    action.type === statuses.DONE && action.statuses === statuses;
  return (yield* take(isOwnDone)) as unknown as AppAction;
}
