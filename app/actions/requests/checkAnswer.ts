import { isRecord } from '../../model/isRecord';
import { textIds } from '../../model/textIds';
import type { texts } from '../../texts/texts';
import type { AnswerKind, ApiAction, ApiActionSettings } from '../actionTypes';
import type { Reply, RequestResult } from './http';

/** The failure text of a reply that the app can't use. */
export const UNEXPECTED_ANSWER = 'Unexpected answer' satisfies keyof typeof texts.error.api;

const isWebPage = (data: unknown) => typeof data === 'string' && data.trimStart().startsWith('<');

const isNothing = (data: unknown) =>
  data === '' || data == null || (isRecord(data) && Object.keys(data).length === 0);

/** What a page tells beside its rows; with none of them, other fields say something else. */
const PAGING = ['results', 'count', 'hasMore', 'total'];

/** A list comes as it stands, or as a page with its rows as `results`; one without any may come as nothing at all. */
function rowsOf(data: unknown): readonly unknown[] | undefined {
  if (isNothing(data)) return [];
  const isPage = isRecord(data) && PAGING.some((name) => name in data);
  const rows = isPage ? (data.results ?? []) : data;
  return Array.isArray(rows) && !rows.includes(null) ? rows : undefined;
}

/** No page of the server's own making is shorter, unless the list ends there. */
const SHORTEST_PAGE = 10;

/** Without a word on whether rows follow, a first page may count them all, and a short one ends the list. */
function goesOn(page: unknown, rows: readonly unknown[], asked: ApiAction | undefined) {
  const { hasMore, count } = isRecord(page) ? page : {};
  const last = rows.at(-1);
  if (last === undefined) return false;
  if (typeof hasMore === 'boolean') return hasMore;
  const after = asked?.data.startingAfter;
  if (typeof count === 'number' && after === undefined) return count > rows.length;
  const { limit = SHORTEST_PAGE } = (asked?.filters ?? {}) as { limit?: number };
  if (count == null && rows.length < Math.min(limit, SHORTEST_PAGE)) return false;
  return !isRecord(last) || String(last.id) !== String(after);
}

function pageOf(data: unknown, asked?: ApiAction) {
  const results = rowsOf(data);
  return results && { ...(isRecord(data) && data), results, hasMore: goesOn(data, results, asked) };
}

const PHASES = ['current', 'upcoming', 'past'];

/** The server splits the confirmed sits by their dates. */
function phasesOf(data: unknown) {
  const held = isRecord(data) ? data : {};
  if (!isNothing(data) && !PHASES.some((phase) => phase in held)) return undefined;
  const lists = PHASES.map((phase) => [phase, rowsOf(held[phase])] as const);
  return lists.every(([, rows]) => rows) ? Object.fromEntries(lists) : undefined;
}

/** What the readers of an answer take, however the server words it; undefined for what is none. */
const read: Record<Exclude<AnswerKind, 'anything'>, (data: unknown, asked?: ApiAction) => unknown> = {
  record: (data) => (isRecord(data) && !isNothing(data) && !('results' in data) ? data : undefined),
  list: pageOf,
  'bare list': rowsOf,
  'sits by phase': phasesOf,
};

/** A plural names a list: "OWNER_LISTINGS", but neither "OWNER_LISTING_ADDRESS" nor "VERIFICATIONS_STATUS". */
const isPlural = (module: string) => /[^SU]S$/.test(module);

/** What these hold goes back to the server as it came, whether its ids are numbers or texts. */
const KEEPS_ITS_IDS = /^(SESSION|ACCOUNT|PLANS)/;

function readAnswer(data: unknown, settings: ApiActionSettings, asked?: ApiAction) {
  const { verb, module, answers, answerHolds, mayBeNone } = settings;
  if (answerHolds && !(isRecord(data) && data[answerHolds])) return undefined;
  const isChange = verb !== 'GET';
  const kind = answers ?? (isChange ? 'anything' : isPlural(module) ? 'list' : 'record');
  // A change may be answered with no more than its status.
  const mayBeSilent = isChange || kind === 'anything';
  if (mayBeSilent && (isNothing(data) || typeof data === 'string')) return { data: undefined };
  if (kind === 'record' && mayBeNone && isNothing(data)) return { data: null };
  const answer = kind === 'anything' ? data : read[kind](data, asked);
  return answer === undefined ? undefined : { data: KEEPS_ITS_IDS.test(module) ? answer : textIds(answer) };
}

/** A refusal is the server's own word, unless it is a web page. One that fails itself may say so with a page. */
const isFromElsewhere = (reply: Reply | undefined) =>
  reply !== undefined && reply.status < 500 && isWebPage(reply.data);

/** Of what a member may do without, "there is none" may come as a refusal. */
const saysNone = (reply: Reply | undefined, { mayBeNone }: ApiActionSettings) =>
  Boolean(mayBeNone === true && reply && [400, 403, 404].includes(reply.status));

/**
 * Gives an answer the one form that everybody behind reads, however the server has worded it.
 *
 * Whatever stands between the phone and the server, such as a hotel's network, a firewall or a broken proxy, may answer in
 * its name. Such a reply counts as none, so it is neither stored nor held for valid, and nothing is gone because of it.
 */
export function checkAnswer(
  result: RequestResult,
  settings: ApiActionSettings,
  asked?: ApiAction,
): RequestResult {
  const reply = result.response ?? result.error.response;
  if (!reply || (!result.response && !saysNone(reply, settings) && !isFromElsewhere(reply))) return result;
  const isNotFound = !result.response && reply.status === 404;
  // Any other refusal may pass, and empties no list.
  const taken =
    result.response || isNotFound
      ? readAnswer(isNotFound ? null : reply.data, settings, asked)
      : { data: null };
  const answer = isFromElsewhere(reply) ? undefined : taken;
  if (answer) return { response: { status: reply.status, ...answer } };
  // "No content" can't have been cut short: the record of that id is gone.
  const isGone = reply.status === 204 && settings.verb === 'GET' && settings.endpoint.includes(':');
  return {
    error: { message: UNEXPECTED_ANSWER, ...(isGone && { response: { status: 404, data: null } }) },
  };
}
