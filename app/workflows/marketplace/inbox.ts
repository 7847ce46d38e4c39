import { put, select } from 'typed-redux-saga';
import { actions } from '../../actions/actions';
import { request } from '../../actions/requests/request';
import { CONVERSATIONS_PAGE_FILTERS } from '../../model/conversations';
import { reloadFilters } from '../../model/lists';
import { selectors } from '../../selectors/selectors';

/**
 * Call this after the member has sent a message, and after an application, invitation or decision by anybody. If the inbox is
 * on screen, it reloads at once. Otherwise the next `loadInbox` reloads it.
 */
export function* markInboxStale() {
  yield* put(actions.app.messages.markInboxStale());
}

export function* createInboxLoad() {
  const stored = yield* select(selectors.getInboxMessages);
  return actions.api.messages.load({ filters: reloadFilters(stored, CONVERSATIONS_PAGE_FILTERS) });
}

/** Loads the inbox. If it was loaded before, it stays visible meanwhile. */
export function* loadInbox() {
  const firstPage = yield* createInboxLoad();
  const { hasSucceeded: shadowUpdate } = yield* select(selectors.app.getProgress, firstPage);
  yield* request({ ...firstPage, forceReload: yield* select(selectors.isInboxStale), shadowUpdate });
}
