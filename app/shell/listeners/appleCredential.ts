import { actions } from '../../actions/actions';
import { appleSignIn } from '../../platform/appleSignIn';
import type { AppStore } from '../configureStore';

/** Signs the member out when they revoke the permission to sign in with Apple. */
export const endRevokedSession = ({ dispatch }: AppStore) =>
  appleSignIn.isSupported
    ? appleSignIn.onRevoked(() => dispatch(actions.app.logout({ sessionEnded: true })))
    : () => undefined;
