import { call } from 'typed-redux-saga';
import { Get } from '../../../actions/requests/http';
import { AppConfig } from '../../../config/AppConfig';
import { facebookSignIn } from '../../../platform/facebookSignIn';

export interface FacebookProfile {
  id?: string;
  email?: string;
  first_name?: string;
  last_name?: string;
}

/** The member's consent to share who they are; null when they closed the dialog or it failed. */
export function* askFacebook() {
  try {
    const answer = yield* call(facebookSignIn.logIn, ['public_profile', 'email']);
    return answer.isCancelled ? null : answer;
  } catch {
    return null;
  }
}

/** The signed-in Facebook user with their token; null when Facebook doesn't answer. */
export function* readFacebookProfile(fields: string) {
  try {
    const token = yield* call(facebookSignIn.getCurrentAccessToken);
    if (!token) return null;
    const { response } = yield* call(Get, `${AppConfig.environment.facebookGraphUrl}?fields=${fields}`, {
      // Crash reports keep the addresses of requests.
      Authorization: `Bearer ${token.accessToken}`,
    });
    return response?.data ? { token, profile: response.data as FacebookProfile } : null;
  } catch {
    return null;
  }
}
