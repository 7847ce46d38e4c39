import { actions } from '../../actions/actions';
import { selectors } from '../../selectors/selectors';
import type { AppStore } from '../configureStore';
import { onReturn } from './onReturn';

/** A staff member who works as a customer is themselves again after every absence from the app. */
export const endCustomerSessionOnReturn = ({ dispatch, getState }: AppStore) =>
  onReturn(() => {
    if (selectors.app.getOriginAuthenticationToken(getState())) dispatch(actions.app.logout());
  });
