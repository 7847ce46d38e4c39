import { actions, settings } from '../../actions/actions';
import { daysUntil, isOlderThan } from '../../model/dates';
import { getMembershipType } from '../../model/membership';
import { isInMemberFlow } from '../../model/navigation/navigationState';
import { selectors } from '../../selectors/selectors';
import type { AppStore } from '../configureStore';
import { onReturn } from './onReturn';

/**
 * Renews the session and reloads the account when the member returns to the app, because phones keep an app open for days. The
 * session would expire, and the account changes on the website, on other devices and overnight. A member without an active
 * plan may have paid elsewhere, so their account is reloaded at every return.
 */
export const renewOnReturn = ({ dispatch, getState }: AppStore) =>
  onReturn(() => {
    const state = getState();
    const date = selectors.app.getSessionValidationTimestamp(state);
    if (!selectors.getSession(state).token || !date) return;
    const isOld = isOlderThan({ date, ...settings.session.validate.dataValidTime });
    if (isOld) dispatch(actions.app.renewSession());
    const { isActive } = getMembershipType(selectors.getAccountCurrentMembershipPlan(state));
    // Members who are still on the sign-up or agreement pages get a fresh account when they enter the app.
    const mayHaveChanged = isInMemberFlow(state.navigation) && (isOld || !isActive || daysUntil(date));
    if (mayHaveChanged) dispatch(actions.app.refreshAccount());
  });
