import { put, select } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import type { AppAction } from '../../../actions/actionTypes';
import { QUIETLY } from '../../../actions/requests/quietly';
import { type Conversation, partiesOf } from '../../../model/conversations';
import { getMembershipType } from '../../../model/membership';
import { getLastRouteInActiveFlowScene } from '../../../model/navigation/navigationState';
import { NOTIFICATIONS_PAGE_FILTERS as filters } from '../../../model/notifications';
import { selectors } from '../../../selectors/selectors';
import { sides } from '../sides';
import { loadInboxNewMessages } from './conversationSteps';

/** Pushes reach the app only while it is open: what they told in an absence is asked for when the member returns. */
export function* catchUp(action: AppAction) {
  const { isActive } = getMembershipType(yield* select(selectors.getAccountCurrentMembershipPlan));
  if (isActive) {
    yield* put(actions.api.notifications.load({ ...QUIETLY, filters }));
    yield* loadInboxNewMessages();
    const shown = getLastRouteInActiveFlowScene(yield* select(selectors.app.getNavigation));
    if (shown?.routeName === 'Conversation') {
      const { side, contactId } = partiesOf(shown.params as Conversation);
      yield* put(sides[side].app.refreshConversation({ data: { contactId } }));
    }
  }
}
