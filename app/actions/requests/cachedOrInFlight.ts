import { ApiConfig } from '../../config/ApiConfig';
import { isOlderThan } from '../../model/dates';
import type { ApiAction, ApiActionSettings } from '../actionTypes';
import { mayHaveChangedSince } from './invalidation';
import type { RequestStatusEntry } from './status';

/** In seconds. After this time without a reply, a load counts as lost, and the same one may be sent again. */
const MAX_TIME_IN_FLIGHT = 30;

/**
 * Whether a load isn't needed, because its last reply is still valid or the same load is in flight. Without a cache time,
 * replies stay valid until the app is closed.
 */
export function isCachedOrInFlight(
  entry: RequestStatusEntry | null | undefined,
  { forceReload }: ApiAction,
  settings: ApiActionSettings,
) {
  const { module, verb, dataValidTime } = settings;
  if (!entry || forceReload || verb !== 'GET') return false;
  const date = entry.timestamp;
  if (entry.status === 'REQUESTED') return !isOlderThan({ date, seconds: MAX_TIME_IN_FLIGHT });
  const validity = ApiConfig.cache[module] ?? dataValidTime;
  const isValid = !(validity && isOlderThan({ date, ...validity })) && !mayHaveChangedSince(settings, date);
  return entry.status === 'SUCCESS' && isValid && !entry.staleSince && !entry.isRecordMissing;
}
