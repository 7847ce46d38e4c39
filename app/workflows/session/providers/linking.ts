import { actions } from '../../../actions/actions';
import type { AppAction } from '../../../actions/actionTypes';
import { perform } from '../../../actions/requests/perform';
import type { Credentials, LinkedAccount, Provider } from '../../../model/registrationMethods';

/** Signs in with a provider's proof of who the member is. Returns whether the marketplace has accepted it. */
export function* signInWith<By extends Provider>(method: By, proof: Credentials[By]) {
  const done = yield* perform(actions.app.authenticate({ data: proof, filters: { method } }));
  return done?.isSignedIn === true;
}

/** Opens the scene that shows the linked account and asks for consent to the privacy policy. */
export const openRegistration = ({ membershipType }: AppAction, linked: LinkedAccount) =>
  actions.app.navigation.navigate({ scene: 'RegisterThirdParty', params: { membershipType, ...linked } });
