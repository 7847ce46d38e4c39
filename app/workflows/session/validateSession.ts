import { call, put, select } from 'typed-redux-saga';
import { actions, settings } from '../../actions/actions';
import type { AppAction } from '../../actions/actionTypes';
import { showToast } from '../../actions/everyday';
import { perform } from '../../actions/requests/perform';
import { request } from '../../actions/requests/request';
import { appleSignIn } from '../../platform/appleSignIn';
import { facebookSignIn } from '../../platform/facebookSignIn';
import { googleSignIn } from '../../platform/googleSignIn';
import { selectors } from '../../selectors/selectors';
import { texts } from '../../texts/texts';
import { attempt } from '../attempt';
import { done } from '../taskActions';
import { endSession } from './endSession';
import { enterApp } from './enterApp';
import { forgetOlderSession } from './olderSession';
import { restoreStaffSession } from './staffSession';

const { FAILURE, SUCCESS } = settings.session.validate;
const { toast } = texts;

/** Asks the providers whether a sign-in through them still holds; gives what to tell the member when not. */
function* checkProviders() {
  const appleUser = yield* select(selectors.app.getAppleSignInUser);
  const googleUser = yield* select(selectors.app.getGoogleSignInUser);
  if (appleUser) {
    try {
      const state = yield* call(appleSignIn.getCredentialState, appleUser);
      if (state !== 'AUTHORIZED') return toast.invalidAppleSignInCredentialState;
    } catch {
      return toast.errorGettingAppleSignInCredentialState;
    }
  }
  if (googleUser) {
    try {
      yield* call(googleSignIn.signInSilently);
      // A token out of the kit's cache may have expired: the second question brings a fresh one.
      const { accessToken } = yield* call(googleSignIn.getTokens);
      yield* call(googleSignIn.clearCachedAccessToken, accessToken);
      yield* call(googleSignIn.getTokens);
    } catch {
      return toast.errorWithGoogleSignIn;
    }
  }
  return null;
}

/** Gives what to tell the member when their session is good no more. */
function* refreshSession() {
  const session = yield* select(selectors.getSession);
  const refreshed = yield* request(actions.api.session.validate({ data: session, forceReload: true }));
  if (refreshed?.status === SUCCESS) return yield* checkProviders();
  if (refreshed?.status === FAILURE) yield* attempt(forgetOlderSession);
  yield* attempt(facebookSignIn.logOut);
  return toast.invalidAuthenticationData;
}

/**
 * Asks the server whether the stored session is still good, and brings the member to the first screen. Its DONE
 * tells with `hasEntered` whether they came into their own flow.
 */
export function* validateSession(action: AppAction) {
  // The app was closed while a staff member worked as a customer.
  if (action.init) yield* restoreStaffSession();

  const { token } = yield* select(selectors.getSession);
  const problem = token ? yield* refreshSession() : null;
  if (problem) {
    yield* put(showToast(problem));
    yield* perform(actions.app.clearCookies());
  }
  if (!token || problem) {
    yield* endSession(action);
    yield* put(done(action));
    return;
  }
  const entry = yield* enterApp({ isInSignUp: false });
  yield* put(done(action, { hasEntered: entry === 'entered' }));
}
