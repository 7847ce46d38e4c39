/*
 * Signs members in through Apple, Google or Facebook. Each task first gets a proof from its
 * provider and ends quietly if there is none. The shared `signIn` then performs the general
 * sign-in with that proof and waits for its result, on which the tracking and the SUCCESS depend.
 */
import { put } from 'typed-redux-saga';
import { actions } from '../../actions/actions';
import type { AppAction } from '../../actions/actionTypes';
import { showToast, track } from '../../actions/everyday';
import { perform } from '../../actions/requests/perform';
import { AppConfig } from '../../config/AppConfig';
import { EVENT_TYPES } from '../../model/analytics/events';
import type { RegistrationMethod } from '../../model/registrationMethods';
import { texts } from '../../texts/texts';
import { succeeded } from '../taskActions';
import { askApple } from './providers/apple';
import { askFacebook, readFacebookProfile } from './providers/facebook';
import { askGoogle } from './providers/google';

const { toast } = texts;

/** Tells whether the marketplace took the provider's proof. */
function* signIn(method: RegistrationMethod, proof: object) {
  // The method travels in the filters, because the general sign-in chooses its request by it and
  // would otherwise fall back to "email".
  const answer = yield* perform(actions.app.authenticate({ data: proof, filters: { method } }));
  // This is also true for a member who must answer an agreement first. It is false if the proof
  // was accepted but the account couldn't be loaded afterwards.
  return answer?.isSignedIn === true;
}

/** Its SUCCESS keeps the Apple user, whose sign-in is checked again at every start. */
export function* authenticateWithApple(action: AppAction) {
  const apple = yield* askApple([]);
  if (!apple) return;
  const { authorizationCode, identityToken, user } = apple;
  if (yield* signIn('apple', { clientId: AppConfig.appleClientId, authorizationCode, identityToken })) {
    yield* put(track(EVENT_TYPES.AUTHENTICATED_WITH_APPLE));
    yield* put(succeeded(action, { user }));
  } else yield* put(showToast(toast.errorWithAppleSignIn));
}

/** Its SUCCESS keeps the Google user, likewise. */
export function* authenticateWithGoogle(action: AppAction) {
  const google = yield* askGoogle();
  if (!google) return;
  if (yield* signIn('google', { credential: google.idToken })) {
    yield* put(track(EVENT_TYPES.AUTHENTICATED_WITH_GOOGLE));
    yield* put(succeeded(action, { user: google.user }));
  } else yield* put(showToast(toast.errorWithGoogleSignIn));
}

export function* authenticateWithFacebook() {
  // The profile is read only after consent, since `&&` stops at the first step without a result.
  const facebook = (yield* askFacebook()) && (yield* readFacebookProfile('email,name'));
  if (!facebook) return;
  const { profile, token } = facebook;
  const proof = { email: profile.email, userId: token.userID, accessToken: token.accessToken };
  if (yield* signIn('facebook', proof)) yield* put(track(EVENT_TYPES.AUTHENTICATED_WITH_FACEBOOK));
}
