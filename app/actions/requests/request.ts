import { call, put } from 'typed-redux-saga';
import type { ApiAction, ApiDone } from '../actionTypes';
import { awaitDone } from './callers';

/**
 * Dispatches a server action and waits for its DONE, the last action of every request. Returns `null`, and sends nothing, for
 * a load that isn't needed: its reply is still cached, or the same load is in flight.
 */
export function* request<Reply = unknown>(action: ApiAction) {
  const ownAction = { ...action };
  const done = awaitDone(ownAction);
  yield* put(ownAction);
  return (yield* call(() => done)) as ApiDone<Reply> | null;
}

/** Whether the request was sent and has succeeded. */
export const isSuccess = <Reply>(
  done: ApiDone<Reply> | null,
): done is ApiDone<Reply> & { statusCode: number } => done !== null && done.status === done.apiAction.SUCCESS;

/** Whether the server replied with an error, be it a 4xx or a 5xx. */
export const isErrorReply = <Reply>(
  done: ApiDone<Reply> | null,
): done is ApiDone<Reply> & { statusCode: number } => done !== null && done.status === done.apiAction.FAILURE;
