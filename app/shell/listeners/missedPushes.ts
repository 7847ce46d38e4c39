import { actions } from '../../actions/actions';
import { selectors } from '../../selectors/selectors';
import type { AppStore } from '../configureStore';
import { onReturn } from './onReturn';

/** Whoever was away, or without a line, may have missed what the app hears by pushes. A start asks for all of it itself. */
export function catchUp({ dispatch, getState }: AppStore) {
  const { token } = selectors.getSession(getState());
  if (token && !selectors.app.isStarting(getState())) dispatch(actions.app.notifications.catchUp());
}

/** A member who comes back may have read on the locked screen what the app hasn't heard of. */
export const catchUpOnReturn = (store: AppStore) => onReturn(() => catchUp(store));
