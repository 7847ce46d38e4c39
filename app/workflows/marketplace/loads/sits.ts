import { select, take } from 'typed-redux-saga';
import { actions, settings } from '../../../actions/actions';
import type { AppAction } from '../../../actions/actionTypes';
import { perform } from '../../../actions/requests/perform';
import { isSuccess, request } from '../../../actions/requests/request';
import { generateStatusKey } from '../../../actions/requests/status';
import { AppConfig } from '../../../config/AppConfig';
import { isOlderThan } from '../../../model/dates';
import type { Side } from '../../../model/records/common';
import { selectors } from '../../../selectors/selectors';
import { sides } from '../sides';
import { loadWithLock } from './lock';
import { loadPages } from './pages';

const RECENT_SITS = 20;

/**
 * Loads the past sits after the cursor, or all of them if there is none. If the latest ones are out of date, they load first: sits
 * may have ended since.
 */
function* loadEarlierSits(side: Side, shadowUpdate?: boolean) {
  const getCursor = () => select((state) => sides[side].getPastSitsCursor(state));
  const list = sides[side].api.loadPastAssignments({ shadowUpdate });
  if ((yield* getCursor()) !== undefined) {
    const latest = yield* request({ ...list, filters: { limit: RECENT_SITS } });
    if (latest && !isSuccess(latest)) return false;
  }
  return yield* loadPages(list, { after: yield* getCursor(), orderBy: '-start_date' });
}

export const loadPastAssignments = (side: Side, action: AppAction) =>
  loadWithLock(action, undefined, loadEarlierSits(side, action.shadowUpdate));

/**
 * Makes sure that the latest past sits are loaded. Waits for a load that is already running, and reuses a reply that is still
 * valid. For sitters that may be the reply with the confirmed sits, which perhaps has only the latest past one. An error isn't
 * shown, because the member hasn't asked for these sits.
 */
export function* loadRecentPastAssignments(side: Side) {
  const { api, settings } = sides[side];
  const recentSits = api.loadPastAssignments({ suppressError: true, filters: { limit: RECENT_SITS } });
  const { isRunning } = yield* select(selectors.app.getProgress, recentSits);
  if (isRunning) yield* take(settings.loadPastAssignments.DONE);
  else yield* request(recentSits);
}

/**
 * The app loads the confirmed sits at its start. Returns whether this call can reuse them: only the first one can, and
 * only soon after the start.
 */
function* canReuseConfirmedSits(action: AppAction) {
  if ((yield* select(selectors.app.getProgress, action)).hasEnded) return false;
  const { loadConfirmedAssignments: row } = settings.sitter;
  const getLast = () => select(selectors.getStatus, generateStatusKey(row.module), row.action);
  if ((yield* getLast())?.status === 'REQUESTED') yield* take(row.DONE);
  const last = yield* getLast();
  const seconds = AppConfig.offlineContentRefreshTimeThreshold;
  return last?.status === 'SUCCESS' && !isOlderThan({ date: last.timestamp, seconds });
}

function* loadConfirmedThenPastSits(action: AppAction) {
  const { forceReload, shadowUpdate } = action;
  const hasLoaded =
    (!forceReload && (yield* canReuseConfirmedSits(action))) ||
    isSuccess(
      yield* request(actions.api.sitter.loadConfirmedAssignments({ forceReload: true, shadowUpdate })),
    );
  if (!hasLoaded) return false;
  const pastSits = actions.app.sitter.loadPastAssignments({ shadowUpdate });
  yield* perform(pastSits);
  // Sends nothing, unless news has come while the past sits were loading.
  yield* request(actions.api.sitter.loadConfirmedAssignments({ shadowUpdate: true }));
  return !(yield* select(selectors.app.hasLastTryFailed, pastSits));
}

export const loadConfirmedAssignments = (action: AppAction) =>
  loadWithLock(action, undefined, loadConfirmedThenPastSits(action));
