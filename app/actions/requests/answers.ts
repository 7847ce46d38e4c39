import type { ApiAction, ApiDone } from '../actionTypes';

/** Who waits for the answer to exactly this action; `null` tells that the request was held back. */
const waiting = new WeakMap<ApiAction, (done: ApiDone | null) => void>();

export const answerOf = (action: ApiAction) =>
  new Promise<ApiDone | null>((resolve) => waiting.set(action, resolve));

export const answer = (action: ApiAction, done: ApiDone | null) => waiting.get(action)?.(done);
