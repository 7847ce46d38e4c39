import { put, select } from 'typed-redux-saga';
import { actions } from '../../actions/actions';
import type { AppAction } from '../../actions/actionTypes';
import { request } from '../../actions/requests/request';
import { CONVERSATIONS_PAGE_FILTERS } from '../../model/conversations';
import { reloadFilters } from '../../model/lists';
import { selectors } from '../../selectors/selectors';

/** After the member's own message, and anybody's application, invitation or decision: the inbox is loaded again when it next shows. */
export function* markInboxStale() {
  yield* put(actions.app.messages.markInboxStale());
}

export function* createInboxLoad() {
  const stored = yield* select(selectors.getInboxMessages);
  return actions.api.messages.load({ filters: reloadFilters(stored, CONVERSATIONS_PAGE_FILTERS) });
}

/** A stale inbox stays on show while its first page comes again. */
export function* loadInbox(action: AppAction) {
  const isStale = yield* select(selectors.isInboxStale);
  const firstPage = yield* createInboxLoad();
  const { hasSucceeded } = yield* select(selectors.app.getProgress, firstPage);
  // The member has opened it, and is told when it can't come.
  const load = { ...firstPage, suppressError: false };
  yield* request({ ...load, forceReload: isStale, shadowUpdate: isStale && hasSucceeded });
}
