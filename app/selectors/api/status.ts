import type { RequestStatusEntry } from '../../actions/requests/status';
import { lookUp } from '../../model/lookUp';
import type { RootState } from '../../store/types';

type Entries = RootState['api']['status'][string];

/** The statuses of all requests with the same status key, by action, such as "LOAD". With `action`, only that one. */
export function getStatus(state: RootState, statusKey: string): Entries | null;
export function getStatus(
  state: RootState,
  statusKey: string,
  action: string,
): RequestStatusEntry | null | undefined;
export function getStatus(
  state: RootState,
  statusKey: string,
  action?: string,
): Entries | RequestStatusEntry | null | undefined {
  const entries = lookUp(state.api.status, statusKey);
  if (!entries) return null;
  return action ? lookUp(entries, action) : entries;
}
