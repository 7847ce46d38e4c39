import { actions, settings } from '../../actions/actions';
import { isOlderThan } from '../../model/dates';
import { selectors } from '../../selectors/selectors';
import type { AppStore } from '../configureStore';
import { onReturn } from './onReturn';

/** Phones keep an app for days, and a session that nobody renews runs out meanwhile. */
export const renewSessionOnReturn = ({ dispatch, getState }: AppStore) =>
  onReturn(() => {
    const date = selectors.app.getSessionValidationTimestamp(getState());
    const { token } = selectors.getSession(getState());
    if (token && date && isOlderThan({ date, ...settings.session.validate.dataValidTime })) {
      dispatch(actions.app.renewSession());
    }
  });
