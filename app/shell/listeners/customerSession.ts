import { AppState } from 'react-native';
import { actions } from '../../actions/actions';
import { selectors } from '../../selectors/selectors';
import type { AppStore } from '../configureStore';

/** A staff member who works as a customer is themselves again after every absence from the app. */
export function endCustomerSessionOnReturn({ dispatch, getState }: AppStore) {
  let present = AppState.currentState;
  const subscription = AppState.addEventListener('change', (next) => {
    const isReturn = next === 'active' && present !== 'active';
    present = next;
    if (isReturn && selectors.app.getOriginAuthenticationToken(getState())) dispatch(actions.app.logout());
  });
  return () => subscription.remove();
}
