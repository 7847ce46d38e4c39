import type { AppAction, TaskOutcome } from '../actions/actionTypes';

/** A task reports its SUCCESS, ERROR or DONE by dispatching its own action again with that type. */
export const taskSucceeded = (action: AppAction<object>, data: object = action.data): AppAction<object> => ({
  ...action,
  data: { ...data },
  type: action.statuses.SUCCESS,
});

export const taskFailed = (action: AppAction<object>, error?: string): AppAction<object> => ({
  ...action,
  ...(error && { error }),
  type: action.statuses.ERROR,
});

/** Ends the task. A caller that waits with `perform` receives the `outcome` with this DONE. */
export const taskDone = (
  action: AppAction<object>,
  outcome?: TaskOutcome & { data?: object },
): AppAction<object> => ({
  ...action,
  ...outcome,
  type: action.statuses.DONE,
});
