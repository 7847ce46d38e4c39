import { actions } from '../../actions/actions';
import { perform } from '../../actions/requests/perform';
import type { RegistrationMethod } from '../../model/registrationMethods';

/** Signs in with a provider's proof; tells whether the marketplace took it. */
export function* signInWith(method: RegistrationMethod, data: object) {
  const answer = yield* perform(actions.app.authenticate({ data, filters: { method } }));
  return answer?.isSignedIn === true;
}
