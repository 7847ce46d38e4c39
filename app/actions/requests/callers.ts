import type { ApiAction, ApiDone } from '../actionTypes';

/** Resolves the promise of the caller that has dispatched this very object. `null` means that the load wasn't needed. */
const callers = new WeakMap<ApiAction, (done: ApiDone | null) => void>();

export const awaitDone = (action: ApiAction) =>
  new Promise<ApiDone | null>((resolve) => callers.set(action, resolve));

export const resolveCaller = (action: ApiAction, done: ApiDone | null) => callers.get(action)?.(done);
