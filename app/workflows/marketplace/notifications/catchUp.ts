import { put, select } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import { WITHOUT_PROGRESS } from '../../../actions/requests/withoutProgress';
import { reloadFilters } from '../../../model/lists';
import { NOTIFICATIONS_PAGE_FILTERS } from '../../../model/notifications';
import { selectors } from '../../../selectors/selectors';
import { isActiveMember } from '../../session/isActiveMember';
import { getShownConversation, refreshShownThread } from '../loads/shownThread';
import { loadInboxNewMessages } from './conversationSteps';

export function* refreshNotifications() {
  const stored = yield* select(selectors.getNotifications);
  const filters = reloadFilters(stored, NOTIFICATIONS_PAGE_FILTERS);
  yield* put(actions.api.notifications.load({ ...WITHOUT_PROGRESS, filters }));
}

/** Pushes reach the app only while it is open. When the member returns, this loads what the missed pushes were about. */
export function* catchUp() {
  if (yield* isActiveMember()) {
    yield* refreshNotifications();
    yield* loadInboxNewMessages();
    const shown = yield* getShownConversation();
    if (shown) yield* refreshShownThread(shown.side, shown.contactId);
  }
}
