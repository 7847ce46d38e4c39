import { actions } from '../../actions/actions';
import { selectors } from '../../selectors/selectors';
import type { AppStore } from '../configureStore';
import { onReturn } from './onReturn';

/**
 * Ends the session of a staff member who works as a customer when they return to the app. They then have their own account
 * again.
 */
export const endCustomerSessionOnReturn = ({ dispatch, getState }: AppStore) =>
  onReturn(() => {
    if (selectors.app.getOriginAuthenticationToken(getState())) dispatch(actions.app.logout());
  });
