import { isRecord } from '../../model/isRecord';
import { stringifyIds } from '../../model/stringifyIds';
import type { texts } from '../../texts/texts';
import type { ApiAction, ApiActionSettings, ReplyKind } from '../actionTypes';
import type { Reply, RequestResult } from './http';

/** The failure text of a reply that the app can't use. */
export const UNEXPECTED_REPLY = 'Unexpected answer' satisfies keyof typeof texts.error.api;

const isWebPage = (data: unknown) => typeof data === 'string' && data.trimStart().startsWith('<');

const isEmptyData = (data: unknown) =>
  data === '' || data == null || (isRecord(data) && Object.keys(data).length === 0);

/** What a page tells beside its rows; with none of them, other fields say something else. */
const PAGE_FIELDS = ['results', 'count', 'hasMore', 'total'];

/** A list comes as it stands, or as a page with its rows as `results`; one without any may come as nothing at all. */
function rowsOf(data: unknown): readonly unknown[] | undefined {
  if (isEmptyData(data)) return [];
  const isPage = isRecord(data) && PAGE_FIELDS.some((name) => name in data);
  const rows = isPage ? (data.results ?? []) : data;
  return Array.isArray(rows) && !rows.includes(null) ? rows : undefined;
}

/** No page of the server's own making is shorter, unless the list ends there. */
const MIN_PAGE_SIZE = 10;

/** Without a word on whether rows follow, a first page may count them all, and a short one ends the list. */
function hasMorePages(page: unknown, rows: readonly unknown[], load: ApiAction | undefined) {
  const { hasMore, count } = isRecord(page) ? page : {};
  const last = rows.at(-1);
  if (last === undefined) return false;
  if (typeof hasMore === 'boolean') return hasMore;
  const cursor = load?.data.startingAfter;
  if (typeof count === 'number' && cursor === undefined) return count > rows.length;
  const { limit = MIN_PAGE_SIZE } = (load?.filters ?? {}) as { limit?: number };
  if (count == null && rows.length < Math.min(limit, MIN_PAGE_SIZE)) return false;
  return !isRecord(last) || String(last.id) !== String(cursor);
}

function pageOf(data: unknown, load?: ApiAction) {
  const results = rowsOf(data);
  return results && { ...(isRecord(data) && data), results, hasMore: hasMorePages(data, results, load) };
}

const PHASES = ['current', 'upcoming', 'past'];

/** The server splits the confirmed sits by their dates. */
function phasesOf(data: unknown) {
  const fields = isRecord(data) ? data : {};
  if (!isEmptyData(data) && !PHASES.some((phase) => phase in fields)) return undefined;
  const lists = PHASES.map((phase) => [phase, rowsOf(fields[phase])] as const);
  return lists.every(([, rows]) => rows) ? Object.fromEntries(lists) : undefined;
}

/** What the readers of an answer take, however the server words it; undefined for what is none. */
const parsers: Record<Exclude<ReplyKind, 'anything'>, (data: unknown, load?: ApiAction) => unknown> = {
  record: (data) => (isRecord(data) && !isEmptyData(data) && !('results' in data) ? data : undefined),
  list: pageOf,
  'bare list': rowsOf,
  'sits by phase': phasesOf,
};

/** A plural names a list: "OWNER_LISTINGS", but neither "OWNER_LISTING_ADDRESS" nor "VERIFICATIONS_STATUS". */
const isPlural = (module: string) => /[^SU]S$/.test(module);

/** What these hold goes back to the server as it came, whether its ids are numbers or texts. */
const MODULES_WITH_ORIGINAL_IDS = /^(SESSION|ACCOUNT|PLANS)/;

function readReply(data: unknown, settings: ApiActionSettings, load?: ApiAction) {
  const { verb, module, replyKind, requiredField, mayBeMissing } = settings;
  if (requiredField && !(isRecord(data) && data[requiredField])) return undefined;
  const isChange = verb !== 'GET';
  const kind = replyKind ?? (isChange ? 'anything' : isPlural(module) ? 'list' : 'record');
  // A change may be answered with no more than its status.
  const mayBeEmpty = isChange || kind === 'anything';
  if (mayBeEmpty && (isEmptyData(data) || typeof data === 'string')) return { data: undefined };
  if (kind === 'record' && mayBeMissing && isEmptyData(data)) return { data: null };
  const parsed = kind === 'anything' ? data : parsers[kind](data, load);
  return parsed === undefined
    ? undefined
    : { data: MODULES_WITH_ORIGINAL_IDS.test(module) ? parsed : stringifyIds(parsed) };
}

/** A refusal is the server's own word, unless it is a web page. One that fails itself may say so with a page. */
const isFromIntermediary = (reply: Reply | undefined) =>
  reply !== undefined && reply.status < 500 && isWebPage(reply.data);

/** Of what a member may do without, "there is none" may come as a refusal. */
const meansNone = (reply: Reply | undefined, { mayBeMissing }: ApiActionSettings) =>
  Boolean(mayBeMissing === true && reply && [400, 403, 404].includes(reply.status));

/**
 * Gives an answer the one form that everybody behind reads, however the server has worded it.
 *
 * Whatever stands between the phone and the server, such as a hotel's network, a firewall or a broken proxy, may answer in
 * its name. Such a reply counts as none, so it is neither stored nor held for valid, and nothing is gone because of it.
 */
export function checkReply(
  result: RequestResult,
  settings: ApiActionSettings,
  load?: ApiAction,
): RequestResult {
  const reply = result.response ?? result.error.response;
  if (!reply || (!result.response && !meansNone(reply, settings) && !isFromIntermediary(reply)))
    return result;
  const isNotFound = !result.response && reply.status === 404;
  // Any other refusal may pass, and empties no list.
  const parsed =
    result.response || isNotFound
      ? readReply(isNotFound ? null : reply.data, settings, load)
      : { data: null };
  const usable = isFromIntermediary(reply) ? undefined : parsed;
  if (usable) return { response: { status: reply.status, ...usable } };
  // "No content" can't have been cut short: the record of that id is gone.
  const isGone = reply.status === 204 && settings.verb === 'GET' && settings.endpoint.includes(':');
  return {
    error: { message: UNEXPECTED_REPLY, ...(isGone && { response: { status: 404, data: null } }) },
  };
}
