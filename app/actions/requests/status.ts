import { ApiConfig } from '../../config/ApiConfig';
import type { ApiAction, ApiActionSettings, StoredRecords } from '../actionTypes';
import { isNewerPage } from './nextPage';

export interface RequestStatusEntry {
  status: 'REQUESTED' | 'SUCCESS' | 'FAILURE' | 'ERROR';
  /** When the entry was written, in ms. */
  timestamp: number;
  /** When the request was sent, in ms. The data may have changed while the reply was on its way. */
  requestedAt: number;
  statusCode: number | null;
  /** The request has succeeded since the app was opened, even if it has failed later. */
  isLoaded: boolean;
  /**
   * The request has succeeded or failed since the app was opened. A page shows a loader until each of its loads has ended once.
   * A later retry doesn't hide the page again.
   */
  hasEnded: boolean;
  /** Later requests have a greater number. */
  order: number;
  /** Set while a load with `shadowUpdate` is in flight: when it was sent, in ms. */
  reloadingSince?: number;
  /** When a load with `shadowUpdate` failed after this success, in ms. The next load is then sent, whatever the cache time. */
  staleSince?: number;
  /** The server replied that there is no such record. The next load is then sent, whatever the cache time. */
  isRecordMissing?: true;
}

/** Status key → `action` of the row, such as "LOAD" → the last status of that request. */
export type RequestStatusMap = Readonly<Record<string, Readonly<Record<string, RequestStatusEntry>>>>;

/** The parts of the store's `api` tree that the request layer reads. */
interface ApiTree {
  session?: { token?: string | null; status?: unknown } | null;
  status?: RequestStatusMap;
}

/** The `api` tree of the store. */
export function getState(state: unknown): ApiTree {
  let tree = state as Record<string, unknown>;
  for (const key of ApiConfig.storePrefixPath) tree = tree[key] as Record<string, unknown>;
  return tree;
}

export const getStoredRecords = (state: unknown) => getState(state) as unknown as StoredRecords;

export const isOffline = (state: unknown) =>
  (state as { app?: { app?: { isConnected?: boolean } } }).app?.app?.isConnected === false;

export const getSession = (state: unknown) => getState(state).session;

/** The key of a request's statuses in the store, such as "OWNER_LISTING:12:0". */
export const generateStatusKey = (module: string, key?: unknown, requestedFieldsSymbol = 0) =>
  `${module}:${key || ''}:${requestedFieldsSymbol}`;

/** The sum of the requested optional fields. Each field is one bit, so different fields have different sums. */
export const generateRequestedFieldsSymbol = ({ fields = [] }: Pick<ApiAction, 'fields'>) =>
  fields.reduce((sum, bit) => sum + bit, 0);

/** The values of the URL's path parameters. If it has none, an id may distinguish the request from others. */
function defaultKeyOf({ data, id }: ApiAction, { endpoint }: ApiActionSettings) {
  const names = [...endpoint.matchAll(/:(\w+):/g)];
  return names.length > 0 ? names.map(([, name]) => data[name] || '').join('/') : data.id || id;
}

/** Each further page of a list has a status of its own, but newer messages share the status of the first page. */
function pageKeyOf(action: ApiAction) {
  const { startingAfter } = action.data;
  return startingAfter && !isNewerPage({ action, requestData: action.data }) ? `:${startingAfter}` : '';
}

/** The key under which the store keeps the statuses of a server action. */
export function statusKeyOf(action: ApiAction, settings: ApiActionSettings) {
  const defaultKey = defaultKeyOf(action, settings);
  const key = settings.keyGenerator ? settings.keyGenerator(action, settings, defaultKey) : defaultKey;
  return generateStatusKey(settings.module, key, generateRequestedFieldsSymbol(action)) + pageKeyOf(action);
}

export const statusSelector = (
  state: unknown,
  { action }: ApiActionSettings,
  statusKey: string,
): RequestStatusEntry | null | undefined => {
  const entries = getState(state).status?.[statusKey];
  return entries ? entries[action] : null;
};
