import { call, put } from 'typed-redux-saga';
import type { ApiAction, ApiDone } from '../actionTypes';
import { awaitDone } from './callers';

/**
 * Sends a server action and waits for its own DONE, whoever else asks for the same. Gives `null` at once when
 * the request was held back, because its answer is still valid or under way.
 */
export function* request<Reply = unknown>(action: ApiAction) {
  const ownAction = { ...action };
  const done = awaitDone(ownAction);
  yield* put(ownAction);
  return (yield* call(() => done)) as ApiDone<Reply> | null;
}

/** Whether a request went out and ended with its own SUCCESS, which always has a status code. */
export const isSuccess = <Reply>(
  done: ApiDone<Reply> | null,
): done is ApiDone<Reply> & { statusCode: number } => done !== null && done.status === done.apiAction.SUCCESS;

/** Whether the server answered, and said no. */
export const isErrorReply = <Reply>(
  done: ApiDone<Reply> | null,
): done is ApiDone<Reply> & { statusCode: number } => done !== null && done.status === done.apiAction.FAILURE;
