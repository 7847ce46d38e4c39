import type { UnknownAction } from 'redux';
import type { ApiActionSettings, RequestData } from '../actions/actionTypes';
import { statusKeyOf } from '../actions/requests/status';
import { navigationReducer } from '../shell/navigation/navigationReducer';
import { createRootReducer } from '../store/root';
import type { StoreReducer } from '../store/slice';
import type { RootState } from '../store/types';

const reduce = createRootReducer(
  { navigation: navigationReducer },
  true,
) as unknown as StoreReducer<RootState>;

/** What the store holds after these actions, without workflows and without a server. */
export const reduceActions = (state: RootState, ...dispatched: UnknownAction[]) =>
  dispatched.reduce(reduce, state);
export const stateAfter = (...dispatched: UnknownAction[]) =>
  reduceActions(reduce(undefined, { type: '' }), ...dispatched);

/** The outcome of a request, as the request workflow dispatches it. */
export const outcome = (
  apiAction: ApiActionSettings,
  status: 'REQUESTED' | 'SUCCESS' | 'FAILURE' | 'ERROR',
  requestData: RequestData = {},
  data?: unknown,
): UnknownAction => ({
  type: apiAction[status],
  data,
  requestData,
  apiAction,
  actionKey: statusKeyOf({ type: apiAction.REQUEST, data: requestData }, apiAction),
});

export const success = (apiAction: ApiActionSettings, data: unknown, requestData?: RequestData) =>
  outcome(apiAction, 'SUCCESS', requestData, data);
