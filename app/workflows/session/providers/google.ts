import { call, put } from 'typed-redux-saga';
import { showToast } from '../../../actions/everyday';
import { googleSignIn } from '../../../platform/googleSignIn';
import type { GoogleSignInError } from '../../../platform/googleSignIn/types';
import { texts } from '../../../texts/texts';

const CALLED_OFF = ['SIGN_IN_CANCELLED', 'SIGN_IN_REQUIRED', 'IN_PROGRESS'];

/** Signs in to Google; null when that failed, of which the member was told unless they called it off. */
export function* askGoogle() {
  try {
    if (!(yield* call(googleSignIn.hasPlayServices))) return null;
    return yield* call(googleSignIn.signIn);
  } catch (error) {
    const { code } = error as Partial<GoogleSignInError>;
    const { errorWithGoogleSignIn, errorWithGoogleSignInNotAvailable } = texts.toast;
    if (!CALLED_OFF.includes(code ?? '')) {
      const isMissing = code === 'PLAY_SERVICES_NOT_AVAILABLE';
      yield* put(showToast(isMissing ? errorWithGoogleSignInNotAvailable : errorWithGoogleSignIn));
    }
    return null;
  }
}
