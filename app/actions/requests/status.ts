import { ApiConfig } from '../../config/ApiConfig';
import type { ApiAction, ApiActionSettings, StoredRecords } from '../actionTypes';
import { isNewerPage } from './nextPage';

export interface RequestStatusEntry {
  status: 'REQUESTED' | 'SUCCESS' | 'FAILURE' | 'ERROR';
  /** When the entry was written, in ms. */
  timestamp: number;
  statusCode: number | null;
  /** The record has been loaded in this run, whatever has become of the latest request for it. */
  isLoaded: boolean;
  /** So has any request for it, be it in vain: whoever tries again has seen the page without it. */
  hasEnded: boolean;
  /** Greater than that of every request before it. */
  order: number;
  /** In ms: a quiet load has failed since, so that the next one isn't held back. */
  staleSince?: number;
  /** There was none: neither does that hold the next one back. */
  isRecordMissing?: true;
}

/** Status key → action word → the last status of that request. */
export type RequestStatusMap = Readonly<Record<string, Readonly<Record<string, RequestStatusEntry>>>>;

/** What the request layer reads of the store's `api` tree. */
interface ApiTree {
  session?: { token?: string | null; status?: unknown } | null;
  status?: RequestStatusMap;
}

export function getState(state: unknown): ApiTree {
  let tree = state as Record<string, unknown>;
  for (const key of ApiConfig.storePrefixPath) tree = tree[key] as Record<string, unknown>;
  return tree;
}

/** What row options read of the records. */
export const getStoredRecords = (state: unknown) => getState(state) as unknown as StoredRecords;

/** The client state's word: it stands beside the `api` tree. */
export const isOffline = (state: unknown) =>
  (state as { app?: { app?: { isConnected?: boolean } } }).app?.app?.isConnected === false;

export const getSession = (state: unknown) => getState(state).session;

/** The text under which the statuses of one request are kept: "OWNER_LISTING:12:0". */
export const generateStatusKey = (module: string, key?: unknown, requestedFieldsSymbol = 0) =>
  `${module}:${key || ''}:${requestedFieldsSymbol}`;

/** Each set of optional fields has a sum of its own, since every field is one bit. */
export const generateRequestedFieldsSymbol = ({ fields = [] }: Pick<ApiAction, 'fields'>) =>
  fields.reduce((sum, bit) => sum + bit, 0);

/** What the address is filled with tells requests apart; where it names nothing, an id does. */
function addressKeyOf({ data, id }: ApiAction, { endpoint }: ApiActionSettings) {
  const names = [...endpoint.matchAll(/:(\w+):/g)];
  return names.length > 0 ? names.map(([, name]) => data[name] || '').join('/') : data.id || id;
}

/** A list and each of its further pages load apart; what has come since a list was loaded belongs to its first page. */
function pageKeyOf(action: ApiAction) {
  const { startingAfter } = action.data;
  return startingAfter && !isNewerPage({ action, requestData: action.data }) ? `:${startingAfter}` : '';
}

/** The key under which the store keeps the statuses of a server action. */
export function statusKeyOf(action: ApiAction, settings: ApiActionSettings) {
  const addressKey = addressKeyOf(action, settings);
  const key = settings.keyGenerator ? settings.keyGenerator(action, settings, addressKey) : addressKey;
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
