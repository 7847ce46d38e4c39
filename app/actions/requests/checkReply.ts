import { convertIdsAndPositions } from '../../model/convertIdsAndPositions';
import { isRecord } from '../../model/isRecord';
import type { texts } from '../../texts/texts';
import type { ApiAction, ApiActionSettings, ReplyKind } from '../actionTypes';
import { errorWithoutEffect, type Reply, type RequestResult } from './http';

/** The error message for a reply that the app can't use. */
export const UNEXPECTED_REPLY = 'Unexpected answer' satisfies keyof typeof texts.error.api;

const isWebPage = (data: unknown) => typeof data === 'string' && data.trimStart().startsWith('<');

const isEmptyData = (data: unknown) =>
  data === '' || data == null || (isRecord(data) && Object.keys(data).length === 0);

/** An object with one of these fields is a page of a list, even without `results`. Any other object is something else. */
const PAGE_FIELDS = ['results', 'count', 'hasMore', 'total'];

/** The rows of a list, which come as an array or as the `results` of a page. An empty reply means that there are none. */
function rowsOf(data: unknown): readonly unknown[] | undefined {
  if (isEmptyData(data)) return [];
  const isPage = isRecord(data) && PAGE_FIELDS.some((name) => name in data);
  const rows = isPage ? (data.results ?? []) : data;
  return Array.isArray(rows) && !rows.includes(null) ? rows : undefined;
}

/** Unless a smaller `limit` was requested, every page but the last has at least this many rows. */
const MIN_PAGE_SIZE = 10;

/** The lists of conversations. Each of their pages may say `hasMore: false`, but `count` is right. */
const COUNTED_LISTS = ['inbox', 'archive'];

/**
 * Whether further pages follow. If the server sends no `hasMore`, the first page is compared with `count`, the length of the
 * whole list. For later pages that is impossible, because the number of rows before them is unknown: such a list ends with an
 * empty page. Without a `count`, a short page is the last. So is, in any case, a page whose last row has the id of the cursor:
 * the server has ignored the cursor, and sent the previous page again.
 *
 * In `COUNTED_LISTS`, a `hasMore: false` is ignored if `count` exceeds the length of the page, unless the page is short.
 */
function hasMorePages(
  page: unknown,
  rows: readonly unknown[],
  { fillsList = '' }: ApiActionSettings,
  load: ApiAction | undefined,
) {
  const { hasMore, count } = isRecord(page) ? page : {};
  const last = rows.at(-1);
  if (last === undefined) return false;
  const { limit = MIN_PAGE_SIZE } = (load?.filters ?? {}) as { limit?: number };
  const isShort = rows.length < Math.min(limit, MIN_PAGE_SIZE);
  const isDoubtfulEnd =
    hasMore === false && !isShort && COUNTED_LISTS.includes(fillsList) && Number(count) > rows.length;
  if (typeof hasMore === 'boolean' && !isDoubtfulEnd) return hasMore;
  const cursor = load?.data.startingAfter;
  if (typeof count === 'number' && cursor === undefined) return count > rows.length;
  if (count == null && isShort) return false;
  return !isRecord(last) || String(last.id) !== String(cursor);
}

function pageOf(data: unknown, settings: ApiActionSettings, load?: ApiAction) {
  const results = rowsOf(data);
  if (!results) return undefined;
  return { ...(isRecord(data) && data), results, hasMore: hasMorePages(data, results, settings, load) };
}

const PHASES = ['current', 'upcoming', 'past'];

/** The confirmed sits, which the server groups by their dates. A missing group is empty. */
function phasesOf(data: unknown) {
  const fields = isRecord(data) ? data : {};
  if (!isEmptyData(data) && !PHASES.some((phase) => phase in fields)) return undefined;
  const lists = PHASES.map((phase) => [phase, rowsOf(fields[phase])] as const);
  return lists.every(([, rows]) => rows) ? Object.fromEntries(lists) : undefined;
}

/** Each parser brings a reply into the form that the app expects, and returns undefined for a reply of another kind. */
const parsers: Record<
  Exclude<ReplyKind, 'anything'>,
  (data: unknown, settings: ApiActionSettings, load?: ApiAction) => unknown
> = {
  record: (data) => (isRecord(data) && !isEmptyData(data) && !('results' in data) ? data : undefined),
  list: pageOf,
  'bare list': rowsOf,
  'sits by phase': phasesOf,
};

/**
 * Whether an action's module is a plural, and its reply therefore a list: "OWNER_LISTINGS", but neither
 * "OWNER_LISTING_ADDRESS" nor "VERIFICATIONS_STATUS".
 */
const isPlural = (module: string) => /[^SU]S$/.test(module);

/** The app sends these records back to the server, so their ids stay as they came. All other ids become texts. */
const MODULES_WITH_ORIGINAL_IDS = /^(SESSION|ACCOUNT|PLANS)/;

function readReply(data: unknown, settings: ApiActionSettings, load?: ApiAction) {
  const { verb, module, replyKind, requiredField, mayBeMissing } = settings;
  if (requiredField && !(isRecord(data) && data[requiredField])) return undefined;
  const isChange = verb !== 'GET';
  const kind = replyKind ?? (isChange ? 'anything' : isPlural(module) ? 'list' : 'record');
  // An empty list doesn't show whether the server has carried out the change, so a delivery check finds out.
  if (isChange && kind === 'bare list' && !rowsOf(data)?.length) return undefined;
  // The reply to a change may be empty, or a text such as "OK".
  const mayBeEmpty = isChange || kind === 'anything';
  if (mayBeEmpty && (isEmptyData(data) || typeof data === 'string')) return { data: undefined };
  if (kind === 'record' && mayBeMissing && isEmptyData(data)) return { data: null };
  const parsed = kind === 'anything' ? data : parsers[kind](data, settings, load);
  return parsed === undefined
    ? undefined
    : { data: MODULES_WITH_ORIGINAL_IDS.test(module) ? parsed : convertIdsAndPositions(parsed) };
}

/**
 * Whether the reply is an error in the JSON format of RFC 9457, which some firewalls send. If the server itself rejects a field
 * named `title` or `status`, that name has a list of messages.
 */
const isProblemReport = ({ data, status }: Reply) =>
  status >= 400 && isRecord(data) && typeof data.title === 'string' && data.status === status;

/**
 * An HTML page or a problem report with a status below 500 comes from something between the phone and the server, such as a
 * hotel's login page or a firewall. From 500 on, the server itself may send one.
 */
const isFromIntermediary = (reply: Reply | undefined) =>
  reply !== undefined && reply.status < 500 && (isWebPage(reply.data) || isProblemReport(reply));

/**
 * If a member doesn't have an optional record (`mayBeMissing`), the server may send 400, 403 or 404 instead of an empty
 * reply.
 */
const meansMissingRecord = (reply: Reply | undefined, { mayBeMissing }: ApiActionSettings) =>
  Boolean(mayBeMissing === true && reply && [400, 403, 404].includes(reply.status));

/**
 * Brings every reply into the form that the rest of the app expects, whichever form the server has used.
 *
 * A reply that can't be the server's own counts as no reply. It may come from a hotel's network, a firewall or a broken proxy.
 * It is neither stored nor cached, and no stored record is removed because of it. With a 4xx, the request
 * hasn't reached the server, so a change has had no effect.
 */
export function checkReply(
  result: RequestResult,
  settings: ApiActionSettings,
  load?: ApiAction,
): RequestResult {
  const reply = result.response ?? result.error.response;
  if (!reply || (!result.response && !meansMissingRecord(reply, settings) && !isFromIntermediary(reply)))
    return result;
  const isNotFound = !result.response && reply.status === 404;
  // Only a 404 means that a list is empty. Other error replies may be temporary: they give `null`, and the stored list stays.
  const parsed =
    result.response || isNotFound
      ? readReply(isNotFound ? null : reply.data, settings, load)
      : { data: null };
  const usable = isFromIntermediary(reply) ? undefined : parsed;
  if (usable) return { response: { status: reply.status, ...usable } };
  // An intermediary that sends a 4xx has blocked the request, so the server hasn't received it.
  if (reply.status >= 400) return errorWithoutEffect(UNEXPECTED_REPLY);
  // An empty 200 may have been cut short, but a 204 is meant to be empty: the record with that id doesn't exist.
  const isGone = reply.status === 204 && settings.verb === 'GET' && settings.endpoint.includes(':');
  return {
    error: { message: UNEXPECTED_REPLY, ...(isGone && { response: { status: 404, data: null } }) },
  };
}
