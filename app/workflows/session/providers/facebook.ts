import { call, put } from 'typed-redux-saga';
import type { AppAction } from '../../../actions/actionTypes';
import { showToast, track } from '../../../actions/everyday';
import { Get } from '../../../actions/requests/http';
import { AppConfig } from '../../../config/AppConfig';
import { EVENT_TYPES } from '../../../model/analytics/events';
import { facebookSignIn } from '../../../platform/facebookSignIn';
import type { FacebookRegistration } from '../../../store/app/clientState';
import { texts } from '../../../texts/texts';
import { taskSucceeded } from '../../taskActions';
import { openRegistration, signInWith } from './linking';

interface FacebookProfile {
  id?: string;
  email?: string;
  first_name?: string;
  last_name?: string;
}

/** Requests the member's consent to share their profile. Returns false if they have closed the dialog or it has failed. */
function* requestFacebookConsent() {
  try {
    const { isCancelled } = yield* call(facebookSignIn.logIn, ['public_profile', 'email']);
    return !isCancelled;
  } catch {
    return false;
  }
}

/** Loads the Facebook profile of the member who has signed in there. Returns null if that fails. */
function* loadFacebookProfile(fields: string) {
  try {
    const token = yield* call(facebookSignIn.getCurrentAccessToken);
    if (!token) return null;
    const { response } = yield* call(Get, `${AppConfig.environment.facebookGraphUrl}?fields=${fields}`, {
      // Not in the URL, because crash reports contain the URLs of requests.
      Authorization: `Bearer ${token.accessToken}`,
    });
    return response?.data ? { token, profile: response.data as FacebookProfile } : null;
  } catch {
    return null;
  }
}

/** Signs in with Facebook and returns the member's profile there. If only the profile can't be loaded, a toast says so. */
function* requestFacebookProfile(fields: string) {
  if (!(yield* requestFacebookConsent())) return null;
  const facebook = yield* loadFacebookProfile(fields);
  if (!facebook) yield* put(showToast(texts.error.notLoaded));
  return facebook;
}

export function* authenticateWithFacebook() {
  const facebook = yield* requestFacebookProfile('email,name');
  if (!facebook) return;
  const { profile, token } = facebook;
  const proof = { email: profile.email, userId: token.userID, accessToken: token.accessToken };
  if (yield* signInWith('facebook', proof)) yield* put(track(EVENT_TYPES.AUTHENTICATED_WITH_FACEBOOK));
}

/** The SUCCESS stores the Facebook data, from which `createAccount` then creates the account. */
export function* createAccountWithFacebook(action: AppAction) {
  const facebook = yield* requestFacebookProfile('email,first_name,last_name');
  if (!facebook) return;
  const { profile, token } = facebook;
  // Either the member has declined to share the address, or their Facebook account has none.
  if (!profile.email) {
    yield* put(showToast(texts.toast.errorWithFacebookSignUpEmailMissing));
    return;
  }
  const registration: FacebookRegistration = {
    email: profile.email,
    firstName: profile.first_name,
    lastName: profile.last_name,
    facebookUserId: profile.id,
    userId: token.userID,
    accessToken: token.accessToken,
  };
  yield* put(taskSucceeded(action, registration));
  yield* put(openRegistration(action, { registrationMethod: 'facebook' }));
}

export const newFacebookAccount = (facebook: FacebookRegistration) => {
  const { userId, accessToken, email, facebookUserId, firstName, lastName } = facebook;
  return {
    settings: { email, facebookUserId, firstName, lastName },
    proof: { userId, accessToken },
    credentials: { userId, accessToken, email },
    event: EVENT_TYPES.REGISTERED_WITH_FACEBOOK,
  };
};
