/*
 * Starts a registration through Apple, Google or Facebook. No account is created here: each task
 * collects the provider's data, reports SUCCESS and opens the scene that asks for the privacy
 * policy. The results from Apple and Google travel in the scene's parameters, while those from
 * Facebook go through the store.
 */
import { put } from 'typed-redux-saga';
import { actions } from '../../actions/actions';
import type { AppAction } from '../../actions/actionTypes';
import { showToast } from '../../actions/everyday';
import type { ParamsOf } from '../../model/navigation/params';
import { texts } from '../../texts/texts';
import { succeeded } from '../taskActions';
import { askApple } from './providers/apple';
import { askFacebook, readFacebookProfile } from './providers/facebook';
import { askGoogle } from './providers/google';

/** The scene that shows the linked account and asks for the privacy policy. */
const openRegistration = ({ membershipType }: AppAction, linked: ParamsOf<'RegisterThirdParty'>) =>
  actions.app.navigation.navigate({
    scene: 'RegisterThirdParty',
    params: { membershipType, ...linked },
  });

export function* createAccountWithApple(action: AppAction) {
  // Unlike the sign-in, a registration needs the name and e-mail address for the new account's
  // settings.
  const appleAuthRequestResponse = yield* askApple(['EMAIL', 'FULL_NAME']);
  if (appleAuthRequestResponse) {
    yield* put(succeeded(action));
    yield* put(openRegistration(action, { registrationMethod: 'apple', appleAuthRequestResponse }));
  }
}

export function* createAccountWithGoogle(action: AppAction) {
  const googleSignInRequestResponse = yield* askGoogle();
  if (googleSignInRequestResponse) {
    yield* put(succeeded(action));
    yield* put(openRegistration(action, { registrationMethod: 'google', googleSignInRequestResponse }));
  }
}

/** Its SUCCESS keeps the Facebook data in the store, out of which the account is made. */
export function* createAccountWithFacebook(action: AppAction) {
  const consent = yield* askFacebook();
  // One declined permission is enough to stop the registration. If there was no consent at all,
  // both branches are skipped and nothing is shown.
  if (consent?.declinedPermissions.length) {
    yield* put(showToast(texts.toast.errorWithFacebookSignUpEmailMissing));
  } else if (consent) {
    // First and last name are requested separately here, because the registration keeps them in
    // separate fields.
    const facebook = yield* readFacebookProfile('email,first_name,last_name');
    if (facebook) {
      const { profile, token } = facebook;
      const registration = {
        email: profile.email,
        firstName: profile.first_name,
        lastName: profile.last_name,
        facebookUserId: profile.id,
        userId: token.userID,
        accessToken: token.accessToken,
      };
      // This must come before the scene opens: its parameters name only the method, so the
      // Facebook data has to be in the store by then.
      yield* put(succeeded(action, registration));
      yield* put(openRegistration(action, { registrationMethod: 'facebook' }));
    }
  }
}
