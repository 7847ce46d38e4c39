import { put, select, take } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import type { AppAction } from '../../../actions/actionTypes';
import { perform } from '../../../actions/requests/perform';
import { isSuccess, request } from '../../../actions/requests/request';
import type { Side } from '../../../model/records/common';
import { selectors } from '../../../selectors/selectors';
import { done } from '../../taskActions';
import { sides } from '../sides';
import { loadAlone } from './lock';
import { loadPages } from './pages';

const RECENT_SITS = 20;

function* loadEarlierSits(side: Side) {
  const after = yield* select((state) => sides[side].getPastSitsCursor(state));
  return yield* loadPages(sides[side].api.loadPastAssignments(), { after, orderBy: '-start_date' });
}

export const loadPastAssignments = (side: Side, action: AppAction) =>
  loadAlone(action, undefined, loadEarlierSits(side));

/** Any page of past sits will do, also one that somebody else has asked for. */
export function* loadRecentPastAssignments(side: Side, action: AppAction) {
  const { api, settings } = sides[side];
  const recentSits = api.loadPastAssignments({ filters: { limit: RECENT_SITS } });
  const { isRunning, hasSucceeded } = yield* select(selectors.app.getProgress, recentSits);
  if (isRunning) yield* take(settings.loadPastAssignments.DONE);
  else if (!hasSucceeded) yield* request(recentSits);
  yield* put(done(action));
}

function* loadConfirmedThenPastSits() {
  const confirmed = yield* request(actions.api.sitter.loadConfirmedAssignments({ forceReload: true }));
  if (isSuccess(confirmed)) yield* perform(actions.app.sitter.loadPastAssignments());
  return isSuccess(confirmed);
}

export const loadConfirmedAssignments = (action: AppAction) =>
  loadAlone(action, undefined, loadConfirmedThenPastSits());
