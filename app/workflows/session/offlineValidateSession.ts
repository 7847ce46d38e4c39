import { put, select } from 'typed-redux-saga';
import { actions } from '../../actions/actions';
import type { AppAction } from '../../actions/actionTypes';
import { ApiConfig } from '../../config/ApiConfig';
import { AppConfig } from '../../config/AppConfig';
import { selectors } from '../../selectors/selectors';
import { done } from '../taskActions';
import { getAgreements, startMemberFlow } from './agreements';
import { endSession } from './endSession';
import { askForAgreement } from './enterApp';

/** What a request without an answer ends with: it has a text that tells of the connection. */
const NO_ANSWER = `timeout of ${ApiConfig.timeout}ms exceeded`;

function* enterOffline(action: AppAction) {
  // What a staff member does as a customer never survives a start without the server.
  if (yield* select(selectors.app.getOriginAuthenticationToken)) {
    yield* put(actions.app.logout());
    return;
  }
  const validatedAt = yield* select(selectors.app.getSessionValidationTimestamp);
  const { token } = yield* select(selectors.getSession);
  if (!token || !validatedAt) {
    yield* endSession(action, NO_ANSWER);
    return;
  }
  if ((Date.now() - validatedAt) / 1000 > AppConfig.maxOfflineTimeThreshold) {
    yield* put(actions.app.logout());
    return;
  }

  const plan = yield* select(selectors.getAccountCurrentMembershipPlan);
  const { phase, openPages } = getAgreements(yield* select(selectors.getAccountSettings), plan);
  const [firstPage] = openPages;
  if (firstPage) yield* askForAgreement(firstPage, plan);
  else yield* put(startMemberFlow(phase));
}

/** Starts the app without a network: lets a member in whose session was checked online not too long ago. */
export function* offlineValidateSession(action: AppAction) {
  yield* enterOffline(action);
  yield* put(done(action));
}
