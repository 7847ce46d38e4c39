import { actions } from '../../actions/actions';
import { selectors } from '../../selectors/selectors';
import type { AppStore } from '../configureStore';
import { onReturn } from './onReturn';

/** A member who comes back may have read on the locked screen what the app hasn't heard of. */
export const catchUpOnReturn = ({ dispatch, getState }: AppStore) =>
  onReturn(() => {
    if (selectors.getSession(getState()).token) dispatch(actions.app.notifications.catchUp());
  });
