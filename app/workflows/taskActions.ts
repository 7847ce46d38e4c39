import type { AppAction, Outcome } from '../actions/actionTypes';

/** The three outcomes of a task repeat its own action. */
export const succeeded = (action: AppAction<object>, data: object = action.data): AppAction<object> => ({
  ...action,
  data: { ...data },
  type: action.statuses.SUCCESS,
});

export const failed = (action: AppAction<object>, error?: string): AppAction<object> => ({
  ...action,
  ...(error && { error }),
  type: action.statuses.ERROR,
});

/** Ends the task; `outcome` is what its caller learns. */
export const done = (
  action: AppAction<object>,
  outcome?: Outcome & { data?: object },
): AppAction<object> => ({
  ...action,
  ...outcome,
  type: action.statuses.DONE,
});
