import type { ApiActionSettings } from '../actionTypes';

/**
 * A change concerns every load whose address holds the first word of what it `changes`: "owner", "favourites".
 * - A load that was asked before a change has ended, and is answered after it, may hold what the member has changed as it
 *   was: favourites without the heart that was set meanwhile.
 * - A change that fails may have been carried out, now or at an earlier try whose answer was lost. So what was loaded
 *   before holds no load back any more.
 * - So it is after a visit to the member's own pages of the site, where anything may have been changed, and after a time
 *   without a session.
 */
const changeCounts = new Map<string, number>();
const lastFailures = new Map<string, number>();
let invalidatedAt = 0;

/** The member is back, and anything may have changed meanwhile. */
export function invalidateLoads() {
  invalidatedAt = Date.now();
}

export function recordChange(
  { verb, silentBecause, endpoint, affectedPath = verb === 'GET' ? '' : endpoint }: ApiActionSettings,
  hasSucceeded: boolean,
) {
  const segment = /^\/(?:api\/v\d\/)?([^/]+)/.exec(affectedPath)?.[1];
  if (!segment || silentBecause) return;
  changeCounts.set(segment, (changeCounts.get(segment) ?? 0) + 1);
  if (!hasSucceeded && verb !== 'GET') lastFailures.set(segment, Date.now());
}

/** Grows with the end of each change that concerns the load. */
export const countChanges = ({ endpoint }: ApiActionSettings) =>
  endpoint.split('/').reduce((count, segment) => count + (changeCounts.get(segment) ?? 0), 0);

/** Whether a change that concerns the load may have been made since, in ms, without its answer. */
export const mayHaveChangedSince = ({ endpoint }: ApiActionSettings, time: number) =>
  invalidatedAt >= time || endpoint.split('/').some((segment) => (lastFailures.get(segment) ?? 0) >= time);
