import { put, select } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import type { AppAction } from '../../../actions/actionTypes';
import { QUIETLY } from '../../../actions/requests/quietly';
import { getMembershipType } from '../../../model/membership';
import { NOTIFICATIONS_PAGE_FILTERS as filters } from '../../../model/notifications';
import { selectors } from '../../../selectors/selectors';
import { getShownConversation, refreshShownThread } from '../loads/shownThread';
import { loadInboxNewMessages } from './conversationSteps';

/** Pushes reach the app only while it is open: what they told in an absence is asked for when the member returns. */
export function* catchUp(action: AppAction) {
  const { isActive } = getMembershipType(yield* select(selectors.getAccountCurrentMembershipPlan));
  if (isActive) {
    yield* put(actions.api.notifications.load({ ...QUIETLY, filters }));
    yield* loadInboxNewMessages();
    const shown = yield* getShownConversation();
    if (shown) yield* refreshShownThread(shown.side, shown.contactId);
  }
}
