import { put, select, take } from 'typed-redux-saga';
import { actions } from '../../actions/actions';
import type { ApiDone } from '../../actions/actionTypes';
import { isHandledRequest, isServerBack, LONGEST_PAUSE } from '../../actions/requests/renewal';
import { selectors } from '../../selectors/selectors';
import { refreshSession } from './refreshSession';

const { app } = actions;

/** Renews the token of a member who is using the app: without an answer nothing changes, a refusal signs them out. */
export function* renewSession() {
  const { token } = yield* select(selectors.getSession);
  const outcome = token ? yield* refreshSession() : null;
  // A new password brings a new token, and ends the one that this refusal speaks of.
  const isPresent = (yield* select(selectors.getSession)).token === token;
  if (outcome === 'rejected' && isPresent) yield* put(app.logout({ sessionEnded: true }));
}

let repeatedAt = 0;

/** A refresh that got no answer is sent again as soon as the server answers anything. */
export function* repeatRefresh(refresh: ApiDone) {
  if (isServerBack(refresh)) {
    repeatedAt = 0;
    return;
  }
  yield* take(
    (action: { type: unknown }) => isHandledRequest(action) && Date.now() - repeatedAt > LONGEST_PAUSE,
  );
  repeatedAt = Date.now();
  yield* put(app.renewSession());
}
