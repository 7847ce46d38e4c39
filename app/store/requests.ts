import { ApiConfig } from '../config/ApiConfig';
import { actionsSettings } from '../config/actions';
import type { ApiAction } from '../config/actionTypes';
import type { StoreAction } from './slice';

/**
 * The requests under way. An answer that arrives after a logout belongs to the member who left: the next one's store
 * must not take it.
 */
export interface Requests {
  running: readonly ApiAction[];
  fromBeforeLogout: readonly ApiAction[];
}

export const initialState: Requests = { running: [], fromBeforeLogout: [] };

interface StatusAction extends StoreAction {
  /** The request itself; workflows also dispatch outcomes that have none. */
  action?: ApiAction;
}

const without = (requests: readonly ApiAction[], ended: ApiAction) =>
  requests.includes(ended) ? requests.filter((request) => request !== ended) : requests;

export function requests(state = initialState, { type, action }: StatusAction): Requests {
  if (type === actionsSettings.app.logout.REQUEST) {
    return { running: [], fromBeforeLogout: [...state.fromBeforeLogout, ...state.running] };
  }
  if (!action || !type.startsWith(ApiConfig.actionsPrefix)) return state;
  if (type.endsWith('/$REQUESTED$')) return { ...state, running: [...state.running, action] };
  if (type.endsWith('/$DONE$')) {
    const running = without(state.running, action);
    const fromBeforeLogout = without(state.fromBeforeLogout, action);
    const isUnchanged = running === state.running && fromBeforeLogout === state.fromBeforeLogout;
    return isUnchanged ? state : { running, fromBeforeLogout };
  }
  return state;
}

export const isFromBeforeLogout = (state: Requests | undefined, { action }: StatusAction) =>
  action !== undefined && state?.fromBeforeLogout.includes(action);
