import type { Task } from 'redux-saga';
import { call, select } from 'typed-redux-saga';
import { ApiConfig } from '../../config/ApiConfig';
import type { ApiAction, ApiActionSettings } from '../actionTypes';
import { debugLine } from './debugLine';
import { getHeaders } from './headers';
import { Delete, Get, NO_ANSWER, Post, Put, type RequestResult, withoutEffect } from './http';
import { isSessionUnknown, renewToken } from './renewal';
import { getSession } from './status';
import { constructUrl } from './url';

function* sendWith(token: string | null | undefined, action: ApiAction, settings: ApiActionSettings) {
  const { verb } = settings;
  const { data, rawData } = action;
  try {
    const url = constructUrl(settings, action);
    const headers = getHeaders(url, token, action.headers);
    if (ApiConfig.apiDebugOutput) {
      const word = verb[0] + verb.slice(1).toLowerCase() + (verb === 'POST' && rawData ? ' RAW' : '');
      console.log(debugLine(word, url, headers, verb === 'DELETE' ? undefined : data));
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
    // A value that can't be written into an address, such as half of a character pair.
    const message = error instanceof Error ? error.message : String(error);
    return { error: { message } } satisfies RequestResult as RequestResult;
  }
}

/**
 * Sends one server action for a member, whose task runs until they leave, and gives what became of it; it never fails
 * itself. A session that has run out on the way is renewed.
 */
export function* sendRequest(action: ApiAction, settings: ApiActionSettings, presence: Task) {
  const token = (yield* select(getSession))?.token;
  const result = yield* sendWith(token, action, settings);
  if (!token || !isSessionUnknown(result, settings)) return result;
  const renewed = yield* renewToken(token);
  if (!presence.isRunning()) return result;
  // The server has carried out nothing yet, so a change may go out again as well. Without a renewal nobody can tell what
  // it would have said.
  return renewed ? yield* sendWith(renewed, action, settings) : withoutEffect(NO_ANSWER);
}
