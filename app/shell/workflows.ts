import { all, call } from 'typed-redux-saga';
import { watchApiRequests } from '../config/requests/watchApiRequests';

/** Started once, with the store; it never ends. */
export function* root() {
  yield* all([call(watchApiRequests)]);
}
