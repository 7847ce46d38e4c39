import type { ApiAction, ApiDone } from '../actionTypes';

/**
 * Dispatched action → function that resolves its caller's promise, with `null` if the load wasn't needed. The key is the object
 * itself, so that each caller of equal actions has a promise of its own.
 */
const callers = new WeakMap<ApiAction, (done: ApiDone | null) => void>();

export const awaitDone = (action: ApiAction) =>
  new Promise<ApiDone | null>((resolve) => callers.set(action, resolve));

export const resolveCaller = (action: ApiAction, done: ApiDone | null) => callers.get(action)?.(done);
