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
 * Checks whether Apple or Google still accept the member's sign-in. Returns the message for the member if they don't. A
 * provider that can't be reached counts as accepting it.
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
      // The SDK may return an expired token from its cache. So the cache is cleared, and the second call gets a fresh
      // token.
      const { accessToken } = yield* call(googleSignIn.getTokens);
      yield* call(googleSignIn.clearCachedAccessToken, accessToken);
      yield* call(googleSignIn.getTokens);
    } catch (error) {
      if ((error as GoogleSignInError).code !== 'NO_CONNECTION') return toast.errorWithGoogleSignIn;
    }
  }
  return null;
}

/**
 * Returns the message for the member if their session is no longer valid, otherwise null. If the server has rejected the
 * session, this also signs out of Facebook, and deletes the session that an older version of the app has stored.
 */
function* findProblem(refresh: 'renewed' | 'rejected' | 'noReply') {
  if (refresh === 'renewed') return (yield* withTimeout(checkProviders)) ?? null;
  if (refresh === 'noReply') return null;
  yield* attempt(forgetOlderSession);
  yield* attempt(facebookSignIn.logOut);
  return toast.sessionEnded;
}

/**
 * Opens the app as if the phone were offline, because the server hasn't replied. Returns false if the stored records
 * may belong to another member.
 */
function* enterUnchecked() {
  const validatedAt = yield* select(selectors.app.getSessionValidationTimestamp);
  if (!validatedAt || !(yield* isUserAuthenticated())) return false;
  yield* put(taskFailed(actions.app.offlineValidateSession(), NO_REPLY_ERROR));
  yield* enterWithStoredRecords(validatedAt);
  return true;
}

/** Returns whether the member has entered the app. */
function* enterOnline() {
  const entry = yield* enterApp({ isInSignUp: false });
  if (entry === 'noReply' && (yield* enterUnchecked())) return true;
  if (entry === 'noReply' || entry === 'rejected') {
    yield* put(showToast(toast.errorLoadingUserData));
    // The loading scene has a "Try again" button. Open it explicitly, because staff who switch to or from a customer
    // are in the sign-up flow at this point.
    yield* put(actions.app.startFlow({ flow: AVAILABLE_FLOWS.INITIALIZING }));
  }
  return entry === 'entered';
}

function* validate(action: AppAction) {
  // The app may have been closed while a staff member worked as a customer.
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
 * Checks with the server whether the stored session is still valid, and opens the member's first screen. Stops if the
 * maintenance page opens meanwhile. The DONE has `hasEnteredApp`: whether the member has come into the app.
 */
export function* validateSession(action: AppAction) {
  yield* race({ end: call(validate, action), maintenance: take(opensMaintenance) });
}
