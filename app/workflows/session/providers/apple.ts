import { call, put } from 'typed-redux-saga';
import type { AppAction } from '../../../actions/actionTypes';
import { showToast, track } from '../../../actions/everyday';
import { AppConfig } from '../../../config/AppConfig';
import { EVENT_TYPES } from '../../../model/analytics/events';
import { appleSignIn } from '../../../platform/appleSignIn';
import { APPLE_SIGN_IN_CANCELLED, type AppleCredential } from '../../../platform/appleSignIn/types';
import { texts } from '../../../texts/texts';
import { taskSucceeded } from '../../taskActions';
import { openRegistration, signInWith } from './linking';

const { toast } = texts;

/** Signs in with Apple. Returns null if that has failed. A toast then says so, unless the member has cancelled. */
function* requestAppleCredential({ needsEmail = false } = {}) {
  try {
    const credential = yield* call(appleSignIn.signIn);
    if (needsEmail && !credential.email) {
      yield* put(showToast(toast.missingDataInAppleAuthRequestResponse));
      return null;
    }
    if ((yield* call(appleSignIn.getCredentialState, credential.user)) === 'AUTHORIZED') return credential;
    yield* put(showToast(toast.invalidAppleSignInCredentialState));
  } catch (error) {
    const { code } = error as { code?: string };
    if (code !== APPLE_SIGN_IN_CANCELLED) yield* put(showToast(toast.errorWithAppleSignIn));
  }
  return null;
}

const proofOf = ({ authorizationCode, identityToken }: AppleCredential) => ({
  clientId: AppConfig.appleClientId,
  authorizationCode,
  identityToken,
});

/** The SUCCESS stores the Apple user, because every start checks whether their sign-in is still valid. */
export function* authenticateWithApple(action: AppAction) {
  const apple = yield* requestAppleCredential();
  if (!apple) return;
  if (yield* signInWith('apple', proofOf(apple))) {
    yield* put(track(EVENT_TYPES.AUTHENTICATED_WITH_APPLE));
    yield* put(taskSucceeded(action, { user: apple.user }));
  } else yield* put(showToast(toast.errorWithAppleSignIn));
}

export function* createAccountWithApple(action: AppAction) {
  const appleAuthRequestResponse = yield* requestAppleCredential({ needsEmail: true });
  if (appleAuthRequestResponse) {
    yield* put(taskSucceeded(action));
    yield* put(openRegistration(action, { registrationMethod: 'apple', appleAuthRequestResponse }));
  }
}

export const newAppleAccount = (apple: AppleCredential) => ({
  settings: { email: apple.email, firstName: apple.fullName?.givenName },
  proof: proofOf(apple),
  credentials: proofOf(apple),
  event: EVENT_TYPES.REGISTERED_WITH_APPLE,
});
