import type { ApiActionSettings } from '../actionTypes';

/**
 * Decides which loads a change makes stale: all whose URL contains the first segment of the change's `affectedPath`, such as
 * "owner" or "favourites". `invalidateLoads` makes all loads stale, because anything may have changed.
 * - A load that was in flight when the change ended may bring the old data, such as favourites without the new one. It is
 *   sent again (`freshLoad.ts`).
 * - After a failed change, cached replies from before the change are no longer used, because it may have been carried out. That
 *   is possible even if it was rejected: an earlier attempt, whose reply was lost, may be the reason for the rejection.
 */
const changeCounts = new Map<string, number>();
const lastFailures = new Map<string, number>();
let invalidationCount = 0;
/** Why all loads are stale: only because a contact has written a message, or for any other reason. */
export type Reason = 'message' | 'other';

/** When `invalidateLoads` was last called for each reason, in ms. */
const invalidatedAt: Record<Reason, number> = { message: 0, other: 0 };

/**
 * Makes all loads stale. Cached replies are no longer used, and loads in flight are sent again. If the reason is a message, those
 * in flight aren't sent again, because a lively chat on a slow line would repeat them with each message.
 */
export function invalidateLoads(reason: Reason) {
  invalidatedAt[reason] = Date.now();
  if (reason === 'other') invalidationCount += 1;
}

/**
 * Whether `invalidateLoads` was called for one of the reasons after `time`, in ms. A load that was sent before may bring the old
 * data.
 */
export const areLoadsInvalidatedSince = (time: number, ...reasons: [Reason, ...Reason[]]) =>
  reasons.some((reason) => invalidatedAt[reason] > time);

export function recordChange(
  { verb, silentBecause, endpoint, affectedPath = verb === 'GET' ? '' : endpoint }: ApiActionSettings,
  hasSucceeded: boolean,
) {
  const segment = /^\/(?:api\/v\d\/)?([^/]+)/.exec(affectedPath)?.[1];
  if (!segment || silentBecause) return;
  changeCounts.set(segment, (changeCounts.get(segment) ?? 0) + 1);
  if (!hasSucceeded && verb !== 'GET') lastFailures.set(segment, Date.now());
}

/**
 * Grows after each change that affects the load, and with `invalidateLoads`, unless the reason is only a message. If it grows
 * while a load is in flight, that load is sent again.
 */
export const countChanges = ({ endpoint }: ApiActionSettings) =>
  endpoint.split('/').reduce((count, segment) => count + (changeCounts.get(segment) ?? 0), invalidationCount);

/** Whether the data of the load may have changed after `time`, in ms, without the app knowing. */
export const mayHaveChangedSince = ({ endpoint }: ApiActionSettings, time: number) =>
  areLoadsInvalidatedSince(time, 'message', 'other') ||
  endpoint.split('/').some((segment) => (lastFailures.get(segment) ?? 0) > time);
