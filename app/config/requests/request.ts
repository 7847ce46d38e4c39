import { call, put } from 'typed-redux-saga';
import type { ApiAction, ApiDone } from '../actionTypes';
import { answerOf } from './answers';

/**
 * Sends a server action and waits for its own DONE, whoever else asks for the same. Gives `null` at once when
 * the request was held back, because its answer is still valid or under way.
 */
export function* request<Reply = unknown>(action: ApiAction) {
  const own = { ...action };
  const answer = answerOf(own);
  yield* put(own);
  return (yield* call(() => answer)) as ApiDone<Reply> | null;
}
