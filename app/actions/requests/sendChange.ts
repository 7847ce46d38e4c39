import type { Task } from 'redux-saga';
import { call, delay, select, spawn } from 'typed-redux-saga';
import { SILENCE } from '../../config/ApiConfig';
import { isIdName } from '../../model/textIds';
import { ACTIONS_CONFIG_CACHE, type ApiAction, type ApiActionSettings, type Trace } from '../actionTypes';
import { checkAnswer } from './checkAnswer';
import { isCutShort } from './formerMember';
import { isUnheard, type RequestResult, withoutEffect } from './http';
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
function* send(change: ApiAction, presence: Task) {
  const row = rowOf(change);
  const wasOffline = yield* select(isOffline);
  const result = checkAnswer(yield* call(sendRequest, change, row, presence), row);
  const { error } = result;
  // What was to be deleted is gone.
  if (row.verb === 'DELETE' && error?.response?.status === 404)
    return { response: { data: null, status: 200 } };
  const neverLeft = error && !error.response && wasOffline && (yield* select(isOffline));
  return neverLeft ? withoutEffect(error.message) : result;
}

/** Laid over the record as the phone holds it, where the server takes that whole. */
function* sendWhole(change: ApiAction, presence: Task) {
  const record = rowOf(change).wholeRecord?.(yield* select(getHeldRecords), change.data);
  return yield* send({ ...change, data: { ...record, ...change.data } }, presence);
}

const isRefused = ({ error }: RequestResult) => isAboutContent({ statusCode: error?.response?.status });

/** An earlier try may explain a refusal. To a server that says no more than "done" the record itself is the answer. */
const tellsAll = (result: RequestResult, { recordIsRead }: Trace) =>
  result.response
    ? result.response.data !== undefined || !recordIsRead
    : !isUnheard(result) && !isRefused(result);

/**
 * For the pages, which the loads of a look fill: they show what was there before, until the server tells. It may still deal with the
 * change for a while, and is asked once more then.
 */
function* lookLater(trace: Trace, change: ApiAction, hasTold: boolean) {
  const learn = () => look(trace, change);
  if (!hasTold) yield* untilLearnt(learn);
  yield* delay(SILENCE.latestEffect);
  if (!(yield* learn())) yield* untilLearnt(learn);
}

/**
 * Sends a change. Without a clear answer it is looked for once, and then the member is told.
 *
 * Ada declines, and neither the answer nor the look comes through: she hears of an error. When she declines again, the server
 * is asked first, and the second "no" goes out unless the first is found. The record `isFresh` where the same kind of change has
 * just brought it.
 */
export function* sendChange(asked: ApiAction, presence: Task, { content, unheard }: Turn, isFresh: boolean) {
  const change = withoutUnknown(asked);
  const { shownBy: trace, wholeRecord } = rowOf(change);
  if (typeof trace !== 'object') return yield* send(change, presence);
  const lookForIt = () => inTime(() => look(trace, change));

  const before = unheard.size || (wholeRecord && !isFresh) ? yield* lookForIt() : undefined;
  if (!presence.isRunning()) return undefined;
  if (before?.found && unheard.has(content)) {
    unheard.clear();
    return { response: { data: before.found, status: 200, isEarlier: true } };
  }

  const result = yield* sendWhole(change, presence);
  if (!presence.isRunning()) return result;
  const now = tellsAll(result, trace) ? undefined : yield* lookForIt();
  if (result.response || now?.found) {
    // Only its words tell whether it is this one, where something like it may have been there before.
    const mayHaveBeen = unheard.size > 0 || !(result.response || wholeRecord);
    const isEarlier = before ? before.found !== undefined : mayHaveBeen;
    unheard.clear();
    return {
      response: { status: 200, ...result.response, data: now?.found ?? result.response?.data, isEarlier },
    };
  }
  if (isRefused(result)) unheard.clear();
  if (isUnheard(result)) {
    unheard.add(content);
    yield* spawn(isCutShort, () => lookLater(trace, change, now !== undefined));
  }
  return result;
}
