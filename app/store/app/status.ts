import { actionsSettings } from '../../actions/actions';
import { type AppAction, type AppStatus, isChange } from '../../actions/actionTypes';
import { APP_ACTIONS_PREFIX } from '../../actions/generateAppAction';
import { isForLoggedOutMember } from '../../actions/requests/memberSession';
import { generateStatusKey } from '../../actions/requests/status';
import type { StoreAction } from '../slice';

interface AppStatusEntry {
  status: AppStatus;
  /** When the entry was written, in ms. */
  timestamp: number;
  /** When the run began, in ms. */
  requestedAt: number;
  /** It has been done before, be it in vain. */
  hasEnded: boolean;
  /** It is done, and has told of an ERROR just before. While a quiet run is repeated, the last one's failure stands. */
  hasFailed?: true;
  /** A quiet run since, until it has succeeded: what is on show stays. */
  hiddenRun?: AppStatusEntry;
}

/** Status key → action word → the last status of that app action. */
export type AppStatusMap = Readonly<Record<string, Readonly<Record<string, AppStatusEntry>>>>;

export const initialState: AppStatusMap = {};

/** What the app as a whole has done brought no records, such as finding out where the phone is. */
const withoutRecords = (state: AppStatusMap): AppStatusMap =>
  Object.fromEntries(Object.entries(state).filter(([key]) => key.startsWith('APP:')));

/**
 * How far every app action has come. A load that is done, and well, stays so until it runs again with `forceReload`: of any other
 * run only a failure is told, as of a quiet one.
 */
export function status(state = initialState, action: StoreAction & Partial<AppAction>): AppStatusMap {
  if (!action.type.startsWith(APP_ACTIONS_PREFIX) || isForLoggedOutMember(action)) return state;
  if (action.type === actionsSettings.app.logout.REQUEST) return initialState;
  if (action.type === actionsSettings.app.reloadRecords.REQUEST) return withoutRecords(state);
  if (action.isSuperseded) return state;

  const { module = '', action: actionName = '', data, id } = action;
  const key = generateStatusKey(module, data?.id || id);
  const current = state[key]?.[actionName];
  const isDone = current?.status === 'DONE';
  const hasSucceeded = isDone && !current.hasFailed && !current.hiddenRun?.hasFailed;
  const isHiddenRun =
    isDone && (action.shadowUpdate || (hasSucceeded && !action.forceReload && !isChange(action)));
  const previous = isHiddenRun ? current.hiddenRun : current;
  const newStatus = action.type.split('$')[1] as AppStatus;
  const hasFailed = newStatus === 'DONE' ? previous?.status === 'ERROR' : isHiddenRun && previous?.hasFailed;
  const timestamp = Date.now();
  const requestedAt = (newStatus !== 'REQUEST' && previous?.requestedAt) || timestamp;
  const hasEnded = newStatus === 'DONE' || Boolean(current?.hasEnded);
  const entry = { status: newStatus, timestamp, requestedAt, hasEnded, ...(hasFailed && { hasFailed }) };
  const staysHidden = isHiddenRun && (newStatus !== 'DONE' || hasFailed);
  return {
    ...state,
    [key]: { ...state[key], [actionName]: staysHidden ? { ...current, hiddenRun: entry } : entry },
  };
}
