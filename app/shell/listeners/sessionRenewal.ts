import { actions, settings } from '../../actions/actions';
import { daysUntil, isOlderThan } from '../../model/dates';
import { getMembershipType } from '../../model/membership';
import { isInMemberFlow } from '../../model/navigation/navigationState';
import { selectors } from '../../selectors/selectors';
import type { AppStore } from '../configureStore';
import { onReturn } from './onReturn';

/**
 * Phones keep an app for days, and a session that nobody renews runs out meanwhile. The account changes on the site, on other
 * devices and overnight; whoever is shut out by it is asked about at each return.
 */
export const renewOnReturn = ({ dispatch, getState }: AppStore) =>
  onReturn(() => {
    const state = getState();
    const date = selectors.app.getSessionValidationTimestamp(state);
    if (!selectors.getSession(state).token || !date) return;
    const isOld = isOlderThan({ date, ...settings.session.validate.dataValidTime });
    if (isOld) dispatch(actions.app.renewSession());
    const { isActive } = getMembershipType(selectors.getAccountCurrentMembershipPlan(state));
    // Outside, the way in asks by itself.
    const mayHaveChanged = isInMemberFlow(state.navigation) && (isOld || !isActive || daysUntil(date));
    if (mayHaveChanged) dispatch(actions.app.refreshAccount());
  });
