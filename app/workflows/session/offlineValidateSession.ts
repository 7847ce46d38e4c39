import { fork, put, select } from 'typed-redux-saga';
import { actions } from '../../actions/actions';
import type { AppAction } from '../../actions/actionTypes';
import { NO_REPLY_ERROR } from '../../actions/requests/http';
import { retryWithBackoff } from '../../actions/requests/retryWithBackoff';
import { AppConfig } from '../../config/AppConfig';
import { selectors } from '../../selectors/selectors';
import { taskDone } from '../taskActions';
import { getAgreements, startMemberFlow } from './agreements';
import { endSession } from './endSession';
import { askForAgreement } from './enterApp';

/** As soon as there may be a server. */
function* refreshAccountLater() {
  yield* put(actions.app.refreshAccount());
  return true;
}

/** Lets a member in on what the phone holds, if the server knew their session not too long ago. */
export function* enterWithStoredRecords(validatedAt: number) {
  if ((Date.now() - validatedAt) / 1000 > AppConfig.maxOfflineTimeThreshold) {
    yield* put(actions.app.logout({ sessionEnded: true }));
    return;
  }
  const plan = yield* select(selectors.getAccountCurrentMembershipPlan);
  const { phase, openPages } = getAgreements(yield* select(selectors.getAccountSettings), plan);
  const [firstPage] = openPages;
  if (firstPage) yield* askForAgreement(firstPage, plan);
  else yield* put(startMemberFlow(phase));
  // The member may have changed something elsewhere since the last run.
  yield* fork(retryWithBackoff, refreshAccountLater);
}

function* enterOffline(action: AppAction) {
  // What a staff member does as a customer never survives a start without the server.
  if (yield* select(selectors.app.getOriginAuthenticationToken)) {
    yield* put(actions.app.logout());
    return;
  }
  const validatedAt = yield* select(selectors.app.getSessionValidationTimestamp);
  const { token } = yield* select(selectors.getSession);
  if (token && validatedAt) yield* enterWithStoredRecords(validatedAt);
  else yield* endSession(action, NO_REPLY_ERROR);
}

/** Starts the app without a network. */
export function* offlineValidateSession(action: AppAction) {
  yield* enterOffline(action);
  yield* put(taskDone(action));
}
