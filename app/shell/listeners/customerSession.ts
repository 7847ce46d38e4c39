import { actions } from '../../actions/actions';
import { selectors } from '../../selectors/selectors';
import type { AppStore } from '../configureStore';
import { onReturn } from './onReturn';

/**
 * Staff can sign in as a customer. That session ends when they return to the app, and they are signed in to their own account
 * again.
 */
export const endCustomerSessionOnReturn = ({ dispatch, getState }: AppStore) =>
  onReturn(() => {
    if (selectors.app.getOriginAuthenticationToken(getState())) dispatch(actions.app.logout());
  });
