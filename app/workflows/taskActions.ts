import { actions } from '../actions/actions';
import type { AppAction } from '../actions/actionTypes';

/** The actions that nearly every task dispatches. The three outcomes repeat the task's own action. */
export const succeeded = (action: AppAction, data: object = action.data): AppAction => ({
  ...action,
  data: { ...data },
  type: action.statuses.SUCCESS,
});

export const failed = (action: AppAction, error?: string): AppAction => ({
  ...action,
  ...(error && { error }),
  type: action.statuses.ERROR,
});

/** Ends the task; `outcome` is what its caller learns. */
export const done = (action: AppAction, outcome?: object): AppAction => ({
  ...action,
  ...outcome,
  type: action.statuses.DONE,
});

export const showToast = (message: string) => actions.app.showToastMessage({ data: { message } });

/** A message that the member closes. */
export const showPopup = ({ title, message }: { title: string; message: string }) =>
  actions.app.showAcknowledgeMessage({ data: { title, message } });

/** An event for the product's analytics. */
export const track = (type: string, properties?: object) =>
  actions.app.trackAnalyticsEvent({ data: { type, properties } });
