/*
 * Signs a member in with Facebook: consent first, then the profile, then `signInWith` with data
 * from both. Only a successful sign-in is tracked.
 */
import { put } from 'typed-redux-saga';
import { track } from '../../actions/everyday';
import { EVENT_TYPES } from '../../model/analytics/events';
import { askFacebook, readFacebookProfile } from './providers/facebook';
import { signInWith } from './signInWith';

export function* authenticateWithFacebook() {
  // Without consent the profile isn't read, and `facebook` stays falsy if either step gives
  // nothing.
  const facebook = (yield* askFacebook()) && (yield* readFacebookProfile('email,name'));
  if (facebook) {
    const { profile, token } = facebook;
    const credentials = { email: profile.email, userId: token.userID, accessToken: token.accessToken };
    const isSignedIn = yield* signInWith('facebook', credentials);
    if (isSignedIn) yield* put(track(EVENT_TYPES.AUTHENTICATED_WITH_FACEBOOK));
  }
}
