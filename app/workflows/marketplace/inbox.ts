import { put, select } from 'typed-redux-saga';
import { actions } from '../../actions/actions';
import type { AppAction } from '../../actions/actionTypes';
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

/** Loads the inbox. A stale inbox stays visible while its first page reloads. */
export function* loadInbox(action: AppAction) {
  const isStale = yield* select(selectors.isInboxStale);
  const firstPage = yield* createInboxLoad();
  const { hasSucceeded } = yield* select(selectors.app.getProgress, firstPage);
  // The member has opened the inbox, so a failure must be shown even if the progress isn't.
  const load = { ...firstPage, suppressError: false };
  yield* request({ ...load, forceReload: isStale, shadowUpdate: isStale && hasSucceeded });
}
