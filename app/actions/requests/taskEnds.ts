import { take } from 'typed-redux-saga';
import type { AppAction } from '../actionTypes';

/** Each performed action has a `statuses` record of its own, which its handler hands on with the DONE. */
type Run = AppAction['statuses'];

const waiting = new WeakMap<Run, (done?: AppAction) => void>();

export const endOfTask = ({ statuses }: AppAction<object>) =>
  new Promise<AppAction | undefined>((resolve) => waiting.set(statuses, resolve));

/** `done` is that of the task which this run has joined. */
export const taskEnded = (run: Run, done?: AppAction) => waiting.get(run)?.(done);

export function* takeDone({ statuses }: AppAction<object>) {
  const isOwnDone = (action: { type: unknown; statuses?: unknown }) =>
    action.type === statuses.DONE && action.statuses === statuses;
  return (yield* take(isOwnDone)) as unknown as AppAction;
}
