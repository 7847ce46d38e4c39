/*
 * Computes store states by folding actions through the real root reducer, and builds the actions
 * that a request would end in. `outcome` derives the status key from the `REQUEST` type and the
 * request data, so actions about the same request need equal `requestData` to share a key.
 */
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

/** The store's state after these actions, without workflows and server. */
export const reduceActions = (state: RootState, ...dispatched: UnknownAction[]) =>
  dispatched.reduce(reduce, state);
/**
 * An undefined state makes the reducer return its initial one, so nothing carries over between
 * calls.
 */
export const stateAfter = (...dispatched: UnknownAction[]) =>
  reduceActions(reduce(undefined, { type: '' }), ...dispatched);

/** The action that the request layer dispatches for the outcome of a request. */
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

/**
 * Takes `data` before `requestData`, the reverse of `outcome`.
 */
export const success = (apiAction: ApiActionSettings, data: unknown, requestData?: RequestData) =>
  outcome(apiAction, 'SUCCESS', requestData, data);
