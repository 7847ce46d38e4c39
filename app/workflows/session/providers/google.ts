import { call, put } from 'typed-redux-saga';
import type { AppAction } from '../../../actions/actionTypes';
import { showToast, track } from '../../../actions/everyday';
import { EVENT_TYPES } from '../../../model/analytics/events';
import { googleSignIn } from '../../../platform/googleSignIn';
import type { GoogleSignInError, GoogleSignInResult } from '../../../platform/googleSignIn/types';
import { texts } from '../../../texts/texts';
import { taskSucceeded } from '../../taskActions';
import { openRegistration, signInWith } from './linking';

const CANCELLED_CODES = ['SIGN_IN_CANCELLED', 'SIGN_IN_REQUIRED', 'IN_PROGRESS'];

const { errorWithGoogleSignIn, errorWithGoogleSignInNotAvailable } = texts.toast;

/** Signs in with Google. Returns null if that has failed. A toast then says so, unless the member has cancelled. */
function* requestGoogleUser() {
  try {
    if (!(yield* call(googleSignIn.hasPlayServices))) return null;
    return yield* call(googleSignIn.signIn);
  } catch (error) {
    const { code } = error as Partial<GoogleSignInError>;
    if (!CANCELLED_CODES.includes(code ?? '')) {
      const isMissing = code === 'PLAY_SERVICES_NOT_AVAILABLE';
      yield* put(showToast(isMissing ? errorWithGoogleSignInNotAvailable : errorWithGoogleSignIn));
    }
    return null;
  }
}

/** The SUCCESS stores the Google user, because every start checks whether their sign-in is still valid. */
export function* authenticateWithGoogle(action: AppAction) {
  const google = yield* requestGoogleUser();
  if (!google) return;
  if (yield* signInWith('google', { credential: google.idToken })) {
    yield* put(track(EVENT_TYPES.AUTHENTICATED_WITH_GOOGLE));
    yield* put(taskSucceeded(action, { user: google.user }));
  } else yield* put(showToast(errorWithGoogleSignIn));
}

export function* createAccountWithGoogle(action: AppAction) {
  const googleSignInRequestResponse = yield* requestGoogleUser();
  if (googleSignInRequestResponse) {
    yield* put(taskSucceeded(action));
    yield* put(openRegistration(action, { registrationMethod: 'google', googleSignInRequestResponse }));
  }
}

export const newGoogleAccount = ({ idToken, user }: GoogleSignInResult) => ({
  // A missing surname is left out, because the server may reject `null`.
  settings: { email: user.email, firstName: user.givenName, lastName: user.familyName ?? undefined },
  proof: { credential: idToken },
  credentials: { credential: idToken },
  event: EVENT_TYPES.REGISTERED_WITH_GOOGLE,
});
