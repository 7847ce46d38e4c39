import { all, call } from 'typed-redux-saga';
import type { ApiAction } from '../../actions/actionTypes';
import { request } from '../../actions/requests/request';
import { withTimeout } from '../../actions/requests/withTimeout';

/**
 * Sends loads that the next screen can do without, and waits some seconds for them. Later replies still reach the
 * store.
 */
export const loadWithTimeout = (...loads: ApiAction[]) =>
  withTimeout(() => all(loads.map((load) => call(request, load))));
