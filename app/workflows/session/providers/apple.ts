import { call, put } from 'typed-redux-saga';
import { showToast } from '../../../actions/everyday';
import { appleSignIn } from '../../../platform/appleSignIn';
import { APPLE_SIGN_IN_CANCELLED } from '../../../platform/appleSignIn/types';
import { texts } from '../../../texts/texts';

type Scopes = Parameters<typeof appleSignIn.signIn>[0];

const { toast } = texts;

/** Signs in with Apple; null when that failed, of which the member was told unless they cancelled. */
export function* askApple(scopes: Scopes) {
  try {
    const credential = yield* call(appleSignIn.signIn, scopes);
    if (scopes.includes('EMAIL') && !credential.email) {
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
