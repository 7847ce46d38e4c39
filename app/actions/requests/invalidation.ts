import type { ApiActionSettings } from '../actionTypes';

/**
 * Decides which loads a change makes stale: all whose URL contains the first segment of the change's `affectedPath`, such as
 * "owner" or "favourites". After a sign-in and after `app.reloadAll`, all loads are stale: anything may have changed.
 * - A load that was in flight when the change ended may bring the old data, such as favourites without the new one. It is
 *   sent again (`freshLoad.ts`).
 * - After a failed change, cached replies from before the change are no longer used, because it may have been carried out. That
 *   is possible even if it was rejected: an earlier attempt, whose reply was lost, may be the reason for the rejection.
 */
const changeCounts = new Map<string, number>();
const lastFailures = new Map<string, number>();
let invalidatedAt = 0;
let invalidationCount = 0;

/** Makes all loads stale: cached replies, and those on their way. */
export function invalidateLoads() {
  invalidatedAt = Date.now();
  invalidationCount += 1;
}

/** Whether `invalidateLoads` was called after `time`, in ms. Replies to loads that were sent at that time are stale then. */
export const areLoadsInvalidatedSince = (time: number) => invalidatedAt > time;

export function recordChange(
  { verb, silentBecause, endpoint, affectedPath = verb === 'GET' ? '' : endpoint }: ApiActionSettings,
  hasSucceeded: boolean,
) {
  const segment = /^\/(?:api\/v\d\/)?([^/]+)/.exec(affectedPath)?.[1];
  if (!segment || silentBecause) return;
  changeCounts.set(segment, (changeCounts.get(segment) ?? 0) + 1);
  if (!hasSucceeded && verb !== 'GET') lastFailures.set(segment, Date.now());
}

/** Grows after each change that affects the load, and after `invalidateLoads`. A reply that was on its way then may be stale. */
export const countChanges = ({ endpoint }: ApiActionSettings) =>
  endpoint.split('/').reduce((count, segment) => count + (changeCounts.get(segment) ?? 0), invalidationCount);

/** Whether the data of the load may have changed after `time`, in ms, without the app knowing. */
export const mayHaveChangedSince = ({ endpoint }: ApiActionSettings, time: number) =>
  areLoadsInvalidatedSince(time) ||
  endpoint.split('/').some((segment) => (lastFailures.get(segment) ?? 0) > time);
