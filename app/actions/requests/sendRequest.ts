import type { Task } from 'redux-saga';
import { call, select } from 'typed-redux-saga';
import { ApiConfig } from '../../config/ApiConfig';
import type { ApiAction, ApiActionSettings } from '../actionTypes';
import { debugLine } from './debugLine';
import { getHeaders } from './headers';
import { Delete, errorWithoutEffect, Get, NO_REPLY_ERROR, Post, Put, type RequestResult } from './http';
import { isSessionRejected, renewToken } from './renewal';
import { getSession } from './status';
import { constructUrl } from './url';

function* sendWithToken(token: string | null | undefined, action: ApiAction, settings: ApiActionSettings) {
  const { verb } = settings;
  const { data, rawData } = action;
  try {
    const url = constructUrl(settings, action);
    const headers = getHeaders(url, token, action.headers);
    if (ApiConfig.apiDebugOutput) {
      const label = verb[0] + verb.slice(1).toLowerCase() + (verb === 'POST' && rawData ? ' RAW' : '');
      console.log(debugLine(label, url, headers, verb === 'DELETE' ? undefined : data));
    }
    switch (verb) {
      case 'GET':
        return yield* call(Get, url, headers);
      case 'POST':
        return yield* call(Post, url, headers, rawData ?? data);
      case 'PUT':
        return yield* call(Put, url, headers, data);
      case 'DELETE':
        return yield* call(Delete, url, headers);
    }
  } catch (error) {
    // Some values can't be encoded in a URL, such as a text that ends in the middle of an emoji.
    const message = error instanceof Error ? error.message : String(error);
    return { error: { message } } satisfies RequestResult as RequestResult;
  }
}

/**
 * Sends one request and returns the reply or the error; never throws. If the server rejects the session (401), the token is
 * renewed and the request is sent again, unless the member has logged out since.
 */
export function* sendRequest(action: ApiAction, settings: ApiActionSettings, memberSession: Task) {
  const token = (yield* select(getSession))?.token;
  const result = yield* sendWithToken(token, action, settings);
  if (!token || !isSessionRejected(result, settings)) return result;
  const renewedToken = yield* renewToken(token);
  if (!memberSession.isRunning()) return result;
  // A change can be sent again as well, because the server does nothing on a 401. Without a new token, the request ends as if
  // no reply had come: the 401 concerns the session, and would look like a rejection of the change itself.
  return renewedToken
    ? yield* sendWithToken(renewedToken, action, settings)
    : errorWithoutEffect(NO_REPLY_ERROR);
}
