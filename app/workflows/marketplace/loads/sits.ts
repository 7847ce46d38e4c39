import { select, take } from 'typed-redux-saga';
import { actions, settings } from '../../../actions/actions';
import type { AppAction } from '../../../actions/actionTypes';
import { perform } from '../../../actions/requests/perform';
import { isSuccess, request } from '../../../actions/requests/request';
import type { Side } from '../../../model/records/common';
import { selectors } from '../../../selectors/selectors';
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
}

/** The start of a run has asked for the confirmed sits itself. Who asks before the past ones have come takes its answer. */
function* takeConfirmedSitsOfStart() {
  const { loadConfirmedAssignments, loadPastAssignments } = actions.api.sitter;
  const past = yield* select(selectors.app.getProgress, loadPastAssignments());
  if (past.hasEnded) return false;
  const { isRunning } = yield* select(selectors.app.getProgress, loadConfirmedAssignments());
  if (isRunning) yield* take(settings.sitter.loadConfirmedAssignments.DONE);
  return (yield* select(selectors.app.getProgress, loadConfirmedAssignments())).hasSucceeded;
}

function* loadConfirmedThenPastSits({ forceReload }: AppAction) {
  const hasCome =
    (!forceReload && (yield* takeConfirmedSitsOfStart())) ||
    isSuccess(yield* request(actions.api.sitter.loadConfirmedAssignments({ forceReload: true })));
  if (hasCome) yield* perform(actions.app.sitter.loadPastAssignments());
  return hasCome;
}

export const loadConfirmedAssignments = (action: AppAction) =>
  loadAlone(action, undefined, loadConfirmedThenPastSits(action));
