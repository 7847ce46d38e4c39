import { actionsSettings } from '../../actions/actions';
import { type AppAction, type AppStatus, isChange } from '../../actions/actionTypes';
import { APP_ACTIONS_PREFIX } from '../../actions/generateAppAction';
import { isForFormerMember } from '../../actions/requests/formerMember';
import { generateStatusKey } from '../../actions/requests/status';
import type { StoreAction } from '../slice';

interface AppStatusEntry {
  status: AppStatus;
  /** When the entry was written, in ms. */
  timestamp: number;
  /** It is done, and has told of an ERROR just before. */
  hasFailed?: true;
}

/** Status key → action word → the last status of that app action. */
export type AppStatusMap = Readonly<Record<string, Readonly<Record<string, AppStatusEntry>>>>;

export const initialState: AppStatusMap = {};

/** How far every app action has come. A load that is done, and well, stays so until it runs again with `forceReload`, and not quietly. */
export function status(state = initialState, action: StoreAction & Partial<AppAction>): AppStatusMap {
  if (!action.type.startsWith(APP_ACTIONS_PREFIX) || isForFormerMember(action)) return state;
  if (action.type === actionsSettings.app.logout.REQUEST) return initialState;
  if (action.isOvertaken) return state;

  const { module = '', action: word = '', data, id } = action;
  const isShown = action.forceReload && !action.shadowUpdate;
  const key = generateStatusKey(module, data?.id || id);
  const before = state[key]?.[word];
  if (before?.status === 'DONE' && !before.hasFailed && !isShown && !isChange(action)) return state;
  const reached = action.type.split('$')[1] as AppStatus;
  const hasFailed = reached === 'DONE' && before?.status === 'ERROR';
  const entry = { status: reached, timestamp: Date.now(), ...(hasFailed && { hasFailed }) };
  return { ...state, [key]: { ...state[key], [word]: entry } };
}
