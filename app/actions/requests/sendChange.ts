import type { Task } from 'redux-saga';
import { call, delay, select, spawn } from 'typed-redux-saga';
import { ApiConfig } from '../../config/ApiConfig';
import { isIdName } from '../../model/textIds';
import { ACTIONS_CONFIG_CACHE, type ApiAction, type ApiActionSettings, type Trace } from '../actionTypes';
import { checkAnswer } from './checkAnswer';
import { isCutShort } from './formerMember';
import { isInDoubt, type RequestResult, withoutEffect } from './http';
import { inTime } from './inTime';
import { look } from './look';
import { sendRequest } from './sendRequest';
import { getHeldRecords, isOffline } from './status';
import type { Turn } from './turns';
import { untilLearnt } from './untilLearnt';
import { isAboutContent } from './verdict';

const rowOf = ({ type }: ApiAction) => ACTIONS_CONFIG_CACHE.get(type) as ApiActionSettings;

/** What the sender doesn't know, such as an id that is empty, must not empty what the record says of it. */
function withoutUnknown(change: ApiAction): ApiAction {
  const isKnown = ([name, value]: [string, unknown]) =>
    value !== undefined && (value !== '' || !isIdName(name));
  return { ...change, data: Object.fromEntries(Object.entries(change.data).filter(isKnown)) };
}

/** Whatever a phone without a network has tried to send never left it. */
function* send(change: ApiAction, member: Task) {
  const row = rowOf(change);
  const wasOffline = yield* select(isOffline);
  const result = checkAnswer(yield* call(sendRequest, change, row, member), row);
  const { error } = result;
  // What was to be deleted is gone.
  if (row.verb === 'DELETE' && error?.response?.status === 404)
    return { response: { data: null, status: 200 } };
  const neverLeft = error && !error.response && wasOffline && (yield* select(isOffline));
  return neverLeft ? withoutEffect(error.message) : result;
}

/** Laid over the record as the phone holds it, where the server takes that whole. */
function* sendWhole(change: ApiAction, member: Task) {
  const record = rowOf(change).wholeRecord?.(yield* select(getHeldRecords), change.data);
  return yield* send({ ...change, data: { ...record, ...change.data } }, member);
}

const isRefused = ({ error }: RequestResult) => isAboutContent({ statusCode: error?.response?.status });

/** An earlier try may explain a refusal. To a server that says no more than "done" the record itself is the answer. */
const tellsAll = (result: RequestResult, { recordIsRead }: Trace) =>
  result.response
    ? result.response.data !== undefined || !recordIsRead
    : !isInDoubt(result) && !isRefused(result);

/** The server may deal with it for as long again as the app has waited. Until it tells, pages show what was there before. */
function* lookLater(trace: Trace, change: ApiAction) {
  yield* delay(ApiConfig.timeout);
  if (!(yield* look(trace, change))) yield* untilLearnt(() => look(trace, change));
}

/**
 * Sends a change. Without a clear answer it is looked for once, before anybody is told; if it isn't found, it may still
 * arrive, and the same change looks first. No look forbids a change: it goes out unless it is found.
 */
export function* sendChange(asked: ApiAction, member: Task, { content, unheard }: Turn) {
  const change = withoutUnknown(asked);
  const { shownBy: trace, wholeRecord, isOnlyOwn } = rowOf(change);
  if (typeof trace !== 'object') return yield* send(change, member);
  const lookForIt = () => inTime(() => look(trace, change));

  const before = unheard.size || (wholeRecord && !isOnlyOwn) ? yield* lookForIt() : undefined;
  if (!member.isRunning()) return undefined;
  const wasThere = before && before.found !== undefined;
  const succeed = (data: unknown, isEarlier: boolean): RequestResult => {
    unheard.clear();
    return { response: { data, status: 200, ...(isEarlier && { isEarlier }) } };
  };
  if (before?.found && unheard.has(content)) return succeed(before.found, true);

  const result = yield* sendWhole(change, member);
  if (!member.isRunning()) return result;
  const found = tellsAll(result, trace) ? undefined : (yield* lookForIt())?.found;
  if (result.response) return succeed(found ?? result.response.data, wasThere ?? unheard.size > 0);
  if (found) return succeed(found, wasThere ?? true);
  if (isRefused(result)) unheard.clear();
  if (isInDoubt(result)) {
    unheard.add(content);
    yield* spawn(isCutShort, () => lookLater(trace, change));
  }
  return result;
}
