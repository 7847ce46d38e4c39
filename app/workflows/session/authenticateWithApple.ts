/*
 * Signs a member in with the proof that Apple returns. `askApple` runs first, `signInWith` passes
 * its proof on, and only a successful sign-in is tracked and stored.
 */
import { put } from 'typed-redux-saga';
import type { AppAction } from '../../actions/actionTypes';
import { showToast, track } from '../../actions/everyday';
import { AppConfig } from '../../config/AppConfig';
import { EVENT_TYPES } from '../../model/analytics/events';
import { texts } from '../../texts/texts';
import { succeeded } from '../taskActions';
import { askApple } from './providers/apple';
import { signInWith } from './signInWith';

/** Its SUCCESS keeps the Apple user, whose sign-in is checked again at every start. */
export function* authenticateWithApple(action: AppAction) {
  // No scopes are requested, because the credentials below contain neither a name nor an e-mail
  // address.
  const apple = yield* askApple([]);
  // Without a result from Apple the task ends here, with no toast of its own.
  if (apple) {
    const { authorizationCode, identityToken, user } = apple;
    const credentials = { clientId: AppConfig.appleClientId, authorizationCode, identityToken };
    if (yield* signInWith('apple', credentials)) {
      yield* put(track(EVENT_TYPES.AUTHENTICATED_WITH_APPLE));
      yield* put(succeeded(action, { user }));
    } else {
      yield* put(showToast(texts.toast.errorWithAppleSignIn));
    }
  }
}
