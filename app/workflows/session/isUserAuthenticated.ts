/*
 * True only while the store holds both a session token and an account id.
 */
import { select } from 'typed-redux-saga';
import { selectors } from '../../selectors/selectors';

export function* isUserAuthenticated() {
  const { token } = yield* select(selectors.getSession);
  const { id } = yield* select(selectors.getAccountDetails);
  return Boolean(token && id);
}
