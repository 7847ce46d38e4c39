import { all, call } from 'typed-redux-saga';
import type { ApiAction } from '../../actions/actionTypes';
import { request } from '../../actions/requests/request';
import { withTimeout } from '../../actions/requests/withTimeout';

/** For loads that a member can do without: they come in time for the next screen, or to it. */
export const loadWithTimeout = (...loads: ApiAction[]) =>
  withTimeout(() => all(loads.map((load) => call(request, load))));
