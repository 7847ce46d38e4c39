import type { ApiAction, ApiDone } from '../actionTypes';

/** Who waits for the answer to exactly this action; `null` tells that the request was held back. */
const callers = new WeakMap<ApiAction, (done: ApiDone | null) => void>();

export const awaitDone = (action: ApiAction) =>
  new Promise<ApiDone | null>((resolve) => callers.set(action, resolve));

export const resolveCaller = (action: ApiAction, done: ApiDone | null) => callers.get(action)?.(done);
