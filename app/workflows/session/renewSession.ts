import type { Task } from 'redux-saga';
import { join, put, select, spawn, take } from 'typed-redux-saga';
import { actions } from '../../actions/actions';
import type { ApiDone, AppAction } from '../../actions/actionTypes';
import { isRequestServed, isServed } from '../../actions/requests/renewal';
import { MINUTE } from '../../model/dates';
import { selectors } from '../../selectors/selectors';
import { done } from '../taskActions';
import { refreshSession } from './refreshSession';

const { app } = actions;

/** By the session that is being renewed, so that all who ask meanwhile wait for the same answer. */
const renewals = new WeakMap<object, Task>();

function* renew() {
  const { token } = yield* select(selectors.getSession);
  const outcome = yield* refreshSession();
  // A new password brings a new token, and ends the one that this refusal speaks of.
  const isPresent = (yield* select(selectors.getSession)).token === token;
  if (outcome === 'refused' && isPresent) yield* put(app.logout({ sessionEnded: true }));
}

/** Renews the token of a member who is using the app: without an answer nothing changes, a refusal signs them out. */
export function* renewSession(action: AppAction) {
  const session = yield* select(selectors.getSession);
  if (session.token) {
    const underWay = renewals.get(session);
    const renewal = underWay?.isRunning() ? underWay : yield* spawn(renew);
    renewals.set(session, renewal);
    yield* join(renewal);
  }
  yield* put(done(action));
}

/** In ms. A server in trouble would otherwise be asked anew after every other answer. */
const PAUSE = MINUTE;
let repeatedAt = 0;

/** A refresh that got no answer is sent again as soon as the server answers anything. */
export function* repeatRefresh(refresh: ApiDone) {
  if (isServed(refresh)) {
    repeatedAt = 0;
    return;
  }
  yield* take((action: { type: unknown }) => isRequestServed(action) && Date.now() - repeatedAt > PAUSE);
  repeatedAt = Date.now();
  yield* put(app.renewSession());
}
