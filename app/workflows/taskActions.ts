import type { AppAction, TaskOutcome } from '../actions/actionTypes';

/** The three outcomes of a task repeat its own action. */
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

/** Ends the task; `outcome` is what its caller learns. */
export const taskDone = (
  action: AppAction<object>,
  outcome?: TaskOutcome & { data?: object },
): AppAction<object> => ({
  ...action,
  ...outcome,
  type: action.statuses.DONE,
});
