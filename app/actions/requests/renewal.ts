import { select } from 'typed-redux-saga';
import { ApiConfig } from '../../config/ApiConfig';
import { MINUTE } from '../../model/dates';
import { actions, settings } from '../actions';
import type { ApiActionSettings, ApiDone } from '../actionTypes';
import { signInSettings } from '../signIns';
import { getHeaders } from './headers';
import type { RequestResult } from './http';
import { perform } from './perform';
import { isSuccess } from './request';
import { getSession } from './status';
import { isFinalRejection, isRejected } from './statusCodes';

/** In ms. A server in trouble would otherwise be asked anew after every other answer. */
export const LONGEST_PAUSE = MINUTE;

/** Whether the server is there again. */
export const isServerBack = (done: ApiDone) => isSuccess(done) || isRejected(done);

/** Whether this is the end of a request that the server has dealt with; one to an unknown session it has not. */
export function isHandledRequest(action: { type: unknown }) {
  const done = action as ApiDone;
  return done.apiAction?.DONE === done.type && (isSuccess(done) || isFinalRejection(done));
}

/** Stand or fall with what they bring themselves, whatever session goes with them. */
function getRowsWithOwnCredentials(): ApiActionSettings[] {
  return [...signInSettings, settings.session.validate, settings.medias.uploadChunk];
}

/** Whether the server knows the session no more with which this was asked. */
export const isSessionRejected = ({ error }: RequestResult, row: ApiActionSettings) =>
  error?.response?.status === 401 &&
  ApiConfig.jwtHeaderName in getHeaders(row.endpoint, 'token') &&
  !getRowsWithOwnCredentials().includes(row);

/**
 * Gives the token that has taken the place of one that the server knows no more; none when the server gave no answer, or
 * has ended the session. All who wait for it share one renewal.
 */
export function* renewToken(rejectedToken: string) {
  const session = yield* select(getSession);
  if (session?.token === rejectedToken) yield* perform(actions.app.renewSession());
  const token = (yield* select(getSession))?.token;
  return token === rejectedToken ? null : token;
}
