/*
 * Brings the notifications, the inbox and the thread on screen up to date, in that order, for a
 * member who comes back to the app. The list of notifications can also be refreshed alone, through
 * `refreshNotifications`.
 */
import { select } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import { reloadFilters } from '../../../model/lists';
import { NOTIFICATIONS_PAGE_FILTERS } from '../../../model/notifications';
import { selectors } from '../../../selectors/selectors';
import { isActiveMember } from '../../session/isActiveMember';
import { refreshList } from '../loads/firstPage';
import { getShownConversation, refreshShownThread } from '../loads/shownThread';
import { loadInboxNewMessages } from './conversationSteps';

function* createNotificationsLoad() {
  const stored = yield* select(selectors.getNotifications);
  // The filters depend on what the list holds, so the stored list is read at the time of the load.
  return actions.api.notifications.load({ filters: reloadFilters(stored, NOTIFICATIONS_PAGE_FILTERS) });
}

export const refreshNotifications = () => refreshList(selectors.getNotifications, createNotificationsLoad);

/** Pushes reach the app only while it is open. When the member returns, this loads what the missed pushes were about. */
export function* catchUp() {
  if (yield* isActiveMember()) {
    yield* refreshNotifications();
    yield* loadInboxNewMessages();
    const shown = yield* getShownConversation();
    if (shown) yield* refreshShownThread(shown.side, shown.contactId);
  }
}
