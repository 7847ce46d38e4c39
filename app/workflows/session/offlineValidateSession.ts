import { delay, fork, put, select, take } from 'typed-redux-saga';
import { actions, actionsSettings } from '../../actions/actions';
import type { AppAction } from '../../actions/actionTypes';
import { isRequestServed, isServed, NO_ANSWER, SERVER_PAUSE } from '../../actions/requests/renewal';
import { AppConfig } from '../../config/AppConfig';
import { selectors } from '../../selectors/selectors';
import { done } from '../taskActions';
import { getAgreements, startMemberFlow } from './agreements';
import { endSession } from './endSession';
import { askForAgreement } from './enterApp';
import { requestAccount } from './requestAccount';

const { updateConnectionStatus } = actionsSettings.app;

const isBackOnline = (action: { type: unknown; data?: { isConnected?: boolean } }) =>
  isRequestServed(action) ||
  (action.type === updateConnectionStatus.REQUEST && action.data?.isConnected === true);

/** What the phone can't know, such as a change made elsewhere since the last run, is learnt as soon as there is a server to ask. */
export function* loadAccountLater() {
  const load = actions.api.account.load({ forceReload: true, shadowUpdate: true, suppressError: true });
  while (true) {
    yield* take(isBackOnline);
    const account = yield* requestAccount(load);
    if (account && isServed(account)) return;
    yield* delay(SERVER_PAUSE);
  }
}

/** Lets a member in on what the phone holds, if the server knew their session not too long ago. */
export function* enterOnRecords(validatedAt: number) {
  if ((Date.now() - validatedAt) / 1000 > AppConfig.maxOfflineTimeThreshold) {
    yield* put(actions.app.logout({ sessionEnded: true }));
    return;
  }
  const plan = yield* select(selectors.getAccountCurrentMembershipPlan);
  const { phase, openPages } = getAgreements(yield* select(selectors.getAccountSettings), plan);
  const [firstPage] = openPages;
  if (firstPage) yield* askForAgreement(firstPage, plan);
  else yield* put(startMemberFlow(phase));
  yield* fork(loadAccountLater);
}

function* enterOffline(action: AppAction) {
  // What a staff member does as a customer never survives a start without the server.
  if (yield* select(selectors.app.getOriginAuthenticationToken)) {
    yield* put(actions.app.logout());
    return;
  }
  const validatedAt = yield* select(selectors.app.getSessionValidationTimestamp);
  const { token } = yield* select(selectors.getSession);
  if (token && validatedAt) yield* enterOnRecords(validatedAt);
  else yield* endSession(action, NO_ANSWER);
}

/** Starts the app without a network. */
export function* offlineValidateSession(action: AppAction) {
  yield* enterOffline(action);
  yield* put(done(action));
}
