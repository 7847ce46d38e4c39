import { actions } from '../../actions/actions';
import { appleSignIn } from '../../platform/appleSignIn';
import { selectors } from '../../selectors/selectors';
import type { AppStore } from '../configureStore';

/**
 * Signs the member out when they revoke the permission to sign in with Apple. The phone reports this whoever is signed in, but
 * a session that was started by e-mail doesn't depend on the permission.
 */
export const endRevokedSession = ({ dispatch, getState }: AppStore) =>
  appleSignIn.isSupported
    ? appleSignIn.onRevoked(() => {
        if (selectors.app.getAppleSignInUser(getState()))
          dispatch(actions.app.logout({ sessionEnded: true }));
      })
    : () => undefined;
