import { actions } from '../../actions/actions';
import { appleSignIn } from '../../platform/appleSignIn';
import type { AppStore } from '../configureStore';

/** Who takes the permission to sign in with Apple back is signed out at once. */
export const endRevokedSession = ({ dispatch }: AppStore) =>
  appleSignIn.isSupported
    ? appleSignIn.onRevoked(() => dispatch(actions.app.logout({ sessionEnded: true })))
    : () => undefined;
