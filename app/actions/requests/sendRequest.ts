import { call, select } from 'typed-redux-saga';
import { ApiConfig } from '../../config/ApiConfig';
import type { ApiAction, ApiActionSettings } from '../actionTypes';
import { debugLine } from './debugLine';
import { getHeaders } from './headers';
import { Delete, Get, Post, Put, type RequestResult } from './http';
import { getSession } from './status';
import { constructUrl } from './url';

/** Sends one server action and gives what became of it; it never fails itself. */
export function* sendRequest(action: ApiAction, settings: ApiActionSettings) {
  const { verb } = settings;
  const { data, rawData } = action;
  const session = yield* select(getSession);
  try {
    const url = constructUrl(settings, action);
    const headers = getHeaders(url, session?.token, action.headers);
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
