import { put, select, take } from 'typed-redux-saga';
import { actions } from '../../actions/actions';
import type { ApiDone } from '../../actions/actionTypes';
import { isHandledRequest, isServerBack, MAX_RETRY_PAUSE } from '../../actions/requests/renewal';
import { selectors } from '../../selectors/selectors';
import { refreshSession } from './refreshSession';

const { app } = actions;

/** Renews the token of a member who is using the app. A rejection signs them out. Without a reply, nothing changes. */
export function* renewSession() {
  const { token } = yield* select(selectors.getSession);
  const outcome = token ? yield* refreshSession() : null;
  // After a change of password there is a new token, and the rejection of the old one doesn't matter.
  const isSameSession = (yield* select(selectors.getSession)).token === token;
  if (outcome === 'rejected' && isSameSession) yield* put(app.logout({ sessionEnded: true }));
}

let repeatedAt = 0;

/**
 * After a renewal without a reply, tries again as soon as the server has handled any other request, but at most once a
 * minute.
 */
export function* repeatRefresh(refresh: ApiDone) {
  if (isServerBack(refresh)) {
    repeatedAt = 0;
    return;
  }
  yield* take(
    (action: { type: unknown }) => isHandledRequest(action) && Date.now() - repeatedAt > MAX_RETRY_PAUSE,
  );
  repeatedAt = Date.now();
  yield* put(app.renewSession());
}
