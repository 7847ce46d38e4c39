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
  /** The action has ended at least once, successfully or not. */
  hasEnded: boolean;
  /**
   * The run has failed: an ERROR came before its DONE. In a `hiddenRun` that hasn't ended yet, this says whether the hidden run
   * before it has failed.
   */
  hasFailed?: true;
  /**
   * A later run that shows no progress. It is stored here until it succeeds, so that scenes keep showing the entry's own
   * status.
   */
  hiddenRun?: AppStatusEntry;
}

/** Status key → action, such as "LOAD" → the last status of that app action. */
export type AppStatusMap = Readonly<Record<string, Readonly<Record<string, AppStatusEntry>>>>;

export const initialState: AppStatusMap = {};

/**
 * Keeps only the statuses of the module "APP", such as that of getting the location. Other statuses may say that records are
 * loaded which have just been deleted.
 */
const withoutLoads = (state: AppStatusMap): AppStatusMap =>
  Object.fromEntries(Object.entries(state).filter(([key]) => key.startsWith('APP:')));

/**
 * The last status of every app action. A load that has succeeded keeps showing as done when it runs again without showing
 * progress, or without `forceReload`. That run is stored as `hiddenRun` until it succeeds, so that scenes notice only its
 * failure.
 */
export function status(state = initialState, action: StoreAction & Partial<AppAction>): AppStatusMap {
  if (!action.type.startsWith(APP_ACTIONS_PREFIX) || isForLoggedOutMember(action)) return state;
  if (action.type === actionsSettings.app.logout.REQUEST) return initialState;
  if (action.type === actionsSettings.app.reloadRecords.REQUEST) return withoutLoads(state);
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
