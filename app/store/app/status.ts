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
  /** When the run began, in ms. */
  askedAt: number;
  /** It has been done before, be it in vain. */
  hasEnded: boolean;
  /** It is done, and has told of an ERROR just before. While a quiet run is repeated, the last one's failure stands. */
  hasFailed?: true;
  /** A quiet run since, until it has succeeded: what is on show stays. */
  quiet?: AppStatusEntry;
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
  if (!action.type.startsWith(APP_ACTIONS_PREFIX) || isForFormerMember(action)) return state;
  if (action.type === actionsSettings.app.logout.REQUEST) return initialState;
  if (action.type === actionsSettings.app.reloadRecords.REQUEST) return withoutRecords(state);
  if (action.isOvertaken) return state;

  const { module = '', action: word = '', data, id } = action;
  const key = generateStatusKey(module, data?.id || id);
  const shown = state[key]?.[word];
  const isDone = shown?.status === 'DONE';
  const isWell = isDone && !shown.hasFailed && !shown.quiet?.hasFailed;
  const isQuiet = isDone && (action.shadowUpdate || (isWell && !action.forceReload && !isChange(action)));
  const before = isQuiet ? shown.quiet : shown;
  const reached = action.type.split('$')[1] as AppStatus;
  const hasFailed = reached === 'DONE' ? before?.status === 'ERROR' : isQuiet && before?.hasFailed;
  const timestamp = Date.now();
  const askedAt = (reached !== 'REQUEST' && before?.askedAt) || timestamp;
  const hasEnded = reached === 'DONE' || Boolean(shown?.hasEnded);
  const entry = { status: reached, timestamp, askedAt, hasEnded, ...(hasFailed && { hasFailed }) };
  const isHidden = isQuiet && (reached !== 'DONE' || hasFailed);
  return { ...state, [key]: { ...state[key], [word]: isHidden ? { ...shown, quiet: entry } : entry } };
}
