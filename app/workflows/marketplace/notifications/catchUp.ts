import { put, select } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import { QUIETLY } from '../../../actions/requests/quietly';
import { overAll } from '../../../model/lists';
import { NOTIFICATIONS_PAGE_FILTERS } from '../../../model/notifications';
import { selectors } from '../../../selectors/selectors';
import { isActiveMember } from '../../session/isActiveMember';
import { getShownConversation, refreshShownThread } from '../loads/shownThread';
import { loadInboxNewMessages } from './conversationSteps';

export function* refreshNotifications() {
  const held = yield* select(selectors.getNotifications);
  const filters = overAll(held, NOTIFICATIONS_PAGE_FILTERS);
  yield* put(actions.api.notifications.load({ ...QUIETLY, filters }));
}

/** Pushes reach the app only while it is open: what they told in an absence is asked for when the member returns. */
export function* catchUp() {
  if (yield* isActiveMember()) {
    yield* refreshNotifications();
    yield* loadInboxNewMessages();
    const shown = yield* getShownConversation();
    if (shown) yield* refreshShownThread(shown.side, shown.contactId);
  }
}
