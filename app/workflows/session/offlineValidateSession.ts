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

/** Reloads the account. `retryWithBackoff` runs this once, as soon as the server may be reachable again. */
function* refreshAccountLater() {
  yield* put(actions.app.refreshAccount());
  return true;
}

/** Opens the app with the stored records, unless the last validation of the session is too long ago. */
export function* enterWithStoredRecords(validatedAt: number) {
  if ((Date.now() - validatedAt) / 1000 > AppConfig.maxOfflineTimeThreshold) {
    yield* put(actions.app.logout({ sessionEnded: true }));
    return;
  }
  const plan = yield* select(selectors.getAccountCurrentMembershipPlan);
  const { phase, unansweredPages } = getAgreements(yield* select(selectors.getAccountSettings), plan);
  const [firstPage] = unansweredPages;
  if (firstPage) yield* askForAgreement(firstPage, plan);
  else yield* put(startMemberFlow(phase));
  // The member may have changed something on another device since.
  yield* fork(retryWithBackoff, refreshAccountLater);
}

function* enterOffline(action: AppAction) {
  // A staff member's work as a customer always ends at an offline start.
  if (yield* select(selectors.app.getOriginAuthenticationToken)) {
    yield* put(actions.app.logout());
    return;
  }
  const validatedAt = yield* select(selectors.app.getSessionValidationTimestamp);
  const { token } = yield* select(selectors.getSession);
  if (token && validatedAt) yield* enterWithStoredRecords(validatedAt);
  else yield* endSession(action, NO_REPLY_ERROR);
}

/** Starts the app offline. */
export function* offlineValidateSession(action: AppAction) {
  yield* enterOffline(action);
  yield* put(taskDone(action));
}
