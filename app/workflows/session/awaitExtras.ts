import { all, call } from 'typed-redux-saga';
import type { ApiAction } from '../../actions/actionTypes';
import { inTime } from '../../actions/requests/inTime';
import { request } from '../../actions/requests/request';

/** For loads that a member can do without: they come in time for the next screen, or to it. */
export const awaitExtras = (...loads: ApiAction[]) =>
  inTime(() => all(loads.map((load) => call(request, load))));
