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
import { isAboutContent, isTurnedDown } from './verdict';

/** In ms. A server in trouble would otherwise be asked anew after every other answer. */
export const SERVER_PAUSE = MINUTE;

/** Whether the server is there again. */
export const isServed = (done: ApiDone) => isSuccess(done) || isTurnedDown(done);

/** Whether this is the end of a request that the server has dealt with; one to an unknown session it has not. */
export function isRequestServed(action: { type: unknown }) {
  const answer = action as ApiDone;
  return answer.apiAction?.DONE === answer.type && (isSuccess(answer) || isAboutContent(answer));
}

/** Stand or fall with what they bring themselves, whatever session goes with them. */
function bringTheirOwnProof(): ApiActionSettings[] {
  return [...signInSettings, settings.session.validate, settings.medias.uploadChunk];
}

/** Whether the server knows the session no more with which this was asked. */
export const isSessionUnknown = ({ error }: RequestResult, row: ApiActionSettings) =>
  error?.response?.status === 401 &&
  ApiConfig.jwtHeaderName in getHeaders(row.endpoint, 'token') &&
  !bringTheirOwnProof().includes(row);

/**
 * Gives the token that has taken the place of one that the server knows no more; none when the server gave no answer, or
 * has ended the session. All who wait for it share one renewal.
 */
export function* renewToken(unknown: string) {
  const present = yield* select(getSession);
  if (present?.token === unknown) yield* perform(actions.app.renewSession());
  const token = (yield* select(getSession))?.token;
  return token === unknown ? null : token;
}
