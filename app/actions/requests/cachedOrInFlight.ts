import { ApiConfig } from '../../config/ApiConfig';
import { isOlderThan } from '../../model/dates';
import type { ApiAction, ApiActionSettings } from '../actionTypes';
import { mayHaveChangedSince } from './invalidation';
import type { RequestStatusEntry } from './status';

/** How long a request that was announced holds the same one back, in seconds. */
const IN_FLIGHT = 30;

/** For loads alone. An answer without any validity stands for the rest of the run. */
export function isCachedOrInFlight(
  entry: RequestStatusEntry | null | undefined,
  { forceReload }: ApiAction,
  settings: ApiActionSettings,
) {
  const { module, verb, dataValidTime } = settings;
  if (!entry || forceReload || verb !== 'GET') return false;
  const date = entry.timestamp;
  if (entry.status === 'REQUESTED') return !isOlderThan({ date, seconds: IN_FLIGHT });
  const validity = ApiConfig.cache[module] ?? dataValidTime;
  const isValid = !(validity && isOlderThan({ date, ...validity })) && !mayHaveChangedSince(settings, date);
  return entry.status === 'SUCCESS' && isValid && !entry.staleSince && !entry.isRecordMissing;
}
