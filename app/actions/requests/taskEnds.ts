import type { AppAction } from '../actionTypes';

/** Each performed action has a `statuses` record of its own, which its handler hands on with the DONE. */
type Run = AppAction['statuses'];

const waiting = new WeakMap<Run, () => void>();

export const endOfTask = ({ statuses }: AppAction<object>) =>
  new Promise<void>((resolve) => waiting.set(statuses, resolve));

export const taskEnded = (run: Run) => waiting.get(run)?.();
