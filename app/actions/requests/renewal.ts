import { select } from 'typed-redux-saga';
import { ApiConfig } from '../../config/ApiConfig';
import { MINUTE } from '../../model/dates';
import { actions, settings as apiSettings } from '../actions';
import type { ApiActionSettings, ApiDone } from '../actionTypes';
import { signInSettings } from '../signIns';
import { getHeaders } from './headers';
import type { RequestResult } from './http';
import { perform } from './perform';
import { isSuccess } from './request';
import { getSession } from './status';
import { isFinalRejection, isRejected } from './statusCodes';

/** In ms. While the server has problems, the pauses between retries grow up to this. A failed renewal isn't repeated sooner. */
export const MAX_RETRY_PAUSE = MINUTE;

/** Whether the server works again: it has accepted or rejected the request. */
export const isServerBack = (done: ApiDone) => isSuccess(done) || isRejected(done);

/**
 * Whether this is the DONE of a request that the server has accepted or rejected. A 401 doesn't count: it concerns the
 * session.
 */
export function isHandledRequest(action: { type: unknown }) {
  const done = action as ApiDone;
  return done.apiAction?.DONE === done.type && (isSuccess(done) || isFinalRejection(done));
}

/** These requests bring their own credentials, so a 401 says nothing about the session. */
function getRowsWithOwnCredentials(): ApiActionSettings[] {
  return [...signInSettings, apiSettings.session.validate, apiSettings.medias.uploadChunk];
}

/** Whether the server has rejected the session token that was sent with the request. */
export const isSessionRejected = ({ error }: RequestResult, settings: ApiActionSettings) =>
  error?.response?.status === 401 &&
  ApiConfig.jwtHeaderName in getHeaders(settings.endpoint, 'token') &&
  !getRowsWithOwnCredentials().includes(settings);

/**
 * Returns a new token in place of the rejected one. Returns nothing if there is none, because the server hasn't replied, has ended
 * the session, or has extended it without a new token. Requests that were rejected at the same time share one renewal.
 */
export function* renewToken(rejectedToken: string) {
  const session = yield* select(getSession);
  if (session?.token === rejectedToken) yield* perform(actions.app.renewSession());
  const token = (yield* select(getSession))?.token;
  return token === rejectedToken ? null : token;
}
