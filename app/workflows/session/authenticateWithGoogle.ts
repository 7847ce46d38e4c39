/*
 * Signs a member in with the ID token that Google returns. The result of `signInWith` decides
 * between tracking with a SUCCESS and an error toast.
 */
import { put } from 'typed-redux-saga';
import type { AppAction } from '../../actions/actionTypes';
import { showToast, track } from '../../actions/everyday';
import { EVENT_TYPES } from '../../model/analytics/events';
import { texts } from '../../texts/texts';
import { succeeded } from '../taskActions';
import { askGoogle } from './providers/google';
import { signInWith } from './signInWith';

/** Its SUCCESS keeps the Google user, whose sign-in is checked again at every start. */
export function* authenticateWithGoogle(action: AppAction) {
  const google = yield* askGoogle();
  // Without a result from Google nothing is sent, and no toast is shown here.
  if (google) {
    if (yield* signInWith('google', { credential: google.idToken })) {
      yield* put(track(EVENT_TYPES.AUTHENTICATED_WITH_GOOGLE));
      // The user is stored only after the sign-in has worked, so a failed attempt leaves no new
      // Google user behind.
      yield* put(succeeded(action, { user: google.user }));
    } else {
      yield* put(showToast(texts.toast.errorWithGoogleSignIn));
    }
  }
}
