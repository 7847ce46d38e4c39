import { call, put, race, select, take } from 'typed-redux-saga';
import { actions, actionsSettings } from '../../actions/actions';
import type { AppAction } from '../../actions/actionTypes';
import { showToast } from '../../actions/everyday';
import { NO_REPLY_ERROR } from '../../actions/requests/http';
import { perform } from '../../actions/requests/perform';
import { withTimeout } from '../../actions/requests/withTimeout';
import { AVAILABLE_FLOWS } from '../../model/navigation/flows';
import { appleSignIn } from '../../platform/appleSignIn';
import { facebookSignIn } from '../../platform/facebookSignIn';
import { googleSignIn } from '../../platform/googleSignIn';
import type { GoogleSignInError } from '../../platform/googleSignIn/types';
import { selectors } from '../../selectors/selectors';
import { texts } from '../../texts/texts';
import { attempt } from '../attempt';
import { taskDone, taskFailed } from '../taskActions';
import { detachMember } from './detachMember';
import { endSession } from './endSession';
import { enterApp } from './enterApp';
import { isUserAuthenticated } from './isUserAuthenticated';
import { enterWithStoredRecords } from './offlineValidateSession';
import { forgetOlderSession } from './olderSession';
import { refreshSession } from './refreshSession';
import { restoreStaffSession } from './staffSession';

const { toast } = texts;

/**
 * Asks the providers whether a sign-in through them still holds; gives what to tell the member when not. One who can't
 * be reached has taken nothing back.
 */
function* checkProviders() {
  const appleUser = yield* select(selectors.app.getAppleSignInUser);
  const googleUser = yield* select(selectors.app.getGoogleSignInUser);
  if (appleUser) {
    const state = yield* call(() => appleSignIn.getCredentialState(appleUser).catch(() => null));
    if (state && state !== 'AUTHORIZED') return toast.invalidAppleSignInCredentialState;
  }
  if (googleUser) {
    try {
      yield* call(googleSignIn.signInSilently);
      // A token out of the kit's cache may have expired: the second question brings a fresh one.
      const { accessToken } = yield* call(googleSignIn.getTokens);
      yield* call(googleSignIn.clearCachedAccessToken, accessToken);
      yield* call(googleSignIn.getTokens);
    } catch (error) {
      if ((error as GoogleSignInError).code !== 'NO_CONNECTION') return toast.errorWithGoogleSignIn;
    }
  }
  return null;
}

/** Gives what to tell the member when their session is good no more. */
function* findProblem(refresh: 'renewed' | 'rejected' | 'noReply') {
  if (refresh === 'renewed') return (yield* withTimeout(checkProviders)) ?? null;
  if (refresh === 'noReply') return null;
  yield* attempt(forgetOlderSession);
  yield* attempt(facebookSignIn.logOut);
  return toast.sessionEnded;
}

/** Without an answer the member goes on as without a network, if it is known that the records held are theirs. */
function* enterUnchecked() {
  const validatedAt = yield* select(selectors.app.getSessionValidationTimestamp);
  if (!validatedAt || !(yield* isUserAuthenticated())) return false;
  yield* put(taskFailed(actions.app.offlineValidateSession(), NO_REPLY_ERROR));
  yield* enterWithStoredRecords(validatedAt);
  return true;
}

/** Tells whether the member came into their own flow. */
function* enterOnline() {
  const entry = yield* enterApp({ isInSignUp: false });
  if (entry === 'noReply' && (yield* enterUnchecked())) return true;
  if (entry === 'noReply' || entry === 'rejected') {
    yield* put(showToast(toast.errorLoadingUserData));
    // The loader has "Try again"; staff who come to a customer, or from one, are in the sign-up flow until then.
    yield* put(actions.app.startFlow({ flow: AVAILABLE_FLOWS.INITIALIZING }));
  }
  return entry === 'entered';
}

function* validate(action: AppAction) {
  // The app was closed while a staff member worked as a customer.
  if (action.init) yield* restoreStaffSession();

  const { token } = yield* select(selectors.getSession);
  if (!token) return yield* endSession(action);
  const refresh = yield* refreshSession();
  const problem = yield* findProblem(refresh);
  if (problem) {
    yield* detachMember();
    yield* put(showToast(problem));
    yield* perform(actions.app.clearCookies());
    return yield* endSession(action);
  }
  const hasEnteredApp = (refresh === 'noReply' && (yield* enterUnchecked())) || (yield* enterOnline());
  yield* put(taskDone(action, { hasEnteredApp }));
}

const opensMaintenance = ({ type, flow }: Pick<AppAction, 'type' | 'flow'>) =>
  type === actionsSettings.app.startFlow.REQUEST && flow === AVAILABLE_FLOWS.MAINTENANCE_MODE;

/**
 * Asks the server whether the stored session is still good, and brings the member to the first screen, unless the
 * maintenance page opens meanwhile. Its DONE tells with `hasEnteredApp` whether they came into their own flow.
 */
export function* validateSession(action: AppAction) {
  yield* race({ end: call(validate, action), maintenance: take(opensMaintenance) });
}
