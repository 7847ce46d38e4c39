import { ApiConfig } from '../../config/ApiConfig';
import { isOlderThan } from '../../model/dates';
import type { ApiAction, ApiActionSettings } from '../actionTypes';
import { areLoadsInvalidatedSince, mayHaveChangedSince } from './invalidation';
import type { RequestStatusEntry } from './status';

/** In seconds. After this time without a reply, a load counts as lost, and the same one may be sent again. */
const MAX_TIME_IN_FLIGHT = 30;

/** Whether the last reply is still valid. Without a cache time it doesn't expire, but it may become stale (`invalidation.ts`). */
export function isReplyValid(entry: RequestStatusEntry, settings: ApiActionSettings) {
  const { status, timestamp: date, requestedAt, staleSince, isRecordMissing } = entry;
  const validity = ApiConfig.cache[settings.module] ?? settings.dataValidTime;
  const isOld = validity && isOlderThan({ date, ...validity });
  return (
    status === 'SUCCESS' &&
    !isOld &&
    !staleSince &&
    !isRecordMissing &&
    !mayHaveChangedSince(settings, requestedAt)
  );
}

/**
 * Whether a load isn't needed, because its last reply is still valid or the same load is in flight. A load in flight doesn't count
 * - if a contact's message has come since it was sent, because it may bring the old data and isn't sent again;
 * - if it has `shadowUpdate` and the new load hasn't, because the new load must show its progress.
 */
export function isCachedOrInFlight(
  entry: RequestStatusEntry | null | undefined,
  { forceReload, shadowUpdate }: ApiAction,
  settings: ApiActionSettings,
) {
  if (!entry || forceReload || settings.verb !== 'GET') return false;
  const sentAt = entry.status === 'REQUESTED' ? entry.timestamp : shadowUpdate && entry.reloadingSince;
  const isInFlight =
    sentAt &&
    !isOlderThan({ date: sentAt, seconds: MAX_TIME_IN_FLIGHT }) &&
    !areLoadsInvalidatedSince(sentAt, 'message');
  return isInFlight || isReplyValid(entry, settings);
}
