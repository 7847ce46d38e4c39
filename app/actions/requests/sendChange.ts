import type { Task } from 'redux-saga';
import { call, select, spawn } from 'typed-redux-saga';
import { ACTIONS_CONFIG_CACHE, type ApiAction, type ApiActionSettings, type Trace } from '../actionTypes';
import { checkAnswer } from './checkAnswer';
import { isCutShort } from './formerMember';
import { type RequestResult, withoutEffect } from './http';
import { inTime } from './inTime';
import { NO_ANSWER } from './renewal';
import { isSuccess, request } from './request';
import { sendRequest } from './sendRequest';
import { isOffline } from './status';
import type { Turn } from './turns';
import { untilLearnt } from './untilLearnt';
import { isAboutContent, isUnclear } from './verdict';

/** What the loads show by which the change is recognised; nothing when that can't be learnt now. */
function* ask(trace: Trace, change: ApiAction) {
  for (const load of trace.loads(change)) {
    const answer = yield* request({ ...load, forceReload: true, shadowUpdate: true, suppressError: true });
    if (isSuccess(answer)) return { shown: answer.data };
    if (!answer || !isAboutContent(answer)) return undefined;
  }
  return { shown: null };
}

/** Short, for whoever has sent the change has waited already. */
const look = (trace: Trace, change: ApiAction) => inTime(() => ask(trace, change));

/** The server has judged the content, which an earlier try of the same may explain. */
const isRefused = ({ error }: RequestResult) => isAboutContent({ statusCode: error?.response?.status });

const mayHaveArrived = (result: RequestResult) => {
  const { error } = result;
  if (!error || error.effect) return false;
  return isUnclear({ statusCode: error.response?.status }) || isRefused(result);
};

const arrived = (data: unknown, isEarlier = false): RequestResult => ({
  response: { data, status: 200, ...(isEarlier && { isEarlier }) },
});

/** Whatever a phone without a network has tried to send never left it. */
function* send(action: ApiAction, member: Task) {
  const row = ACTIONS_CONFIG_CACHE.get(action.type) as ApiActionSettings;
  const wasOffline = yield* select(isOffline);
  const result = checkAnswer(yield* call(sendRequest, action, row, member), row);
  const { error } = result;
  // What was to be deleted is gone.
  if (row.verb === 'DELETE' && error?.response?.status === 404) return arrived(null);
  const neverLeft = error && !error.response && wasOffline && (yield* select(isOffline));
  return neverLeft ? withoutEffect(error.message) : result;
}

/**
 * Sends a change, and learns what became of it before anybody is told: without a clear answer it asks the server whether
 * the change has arrived. Where that can't be learnt either, the next try asks first, and sends only what isn't there;
 * what members see of it is loaded as soon as the server gives any answer.
 */
export function* sendChange(action: ApiAction, member: Task, { content, doubts }: Turn) {
  const { shownBy: trace, wholeRecord } = ACTIONS_CONFIG_CACHE.get(action.type) ?? {};
  if (typeof trace !== 'object' || !content) return yield* send(action, member);

  // Asked for again, or in other words: of one record, or by the page that has asked before.
  const isNextTry = ([earlier, { type, sentFrom }]: [string | symbol, ApiAction]) =>
    earlier === content ||
    (type === action.type && (wholeRecord || (trace.amend && sentFrom === action.sentFrom)));
  const earlier = [...doubts].filter(isNextTry);
  const settle = (outcome: RequestResult) => {
    for (const [each] of earlier) doubts.delete(each);
    return outcome;
  };

  let next = action;
  if (earlier.length || wholeRecord) {
    // On a line too slow for a look nothing of this could be changed.
    const seen = yield* ask(trace, action);
    if (!seen) return { error: { message: NO_ANSWER, effect: earlier.length ? 'unknown' : 'none' } } as const;
    const found = earlier.length > 0 && trace.find(seen.shown, action);
    if (found) return settle(arrived(found, !doubts.has(content)));
    const created = earlier.flatMap(([, change]) => trace.find(seen.shown, change) ?? []).at(0);
    next = (created && trace.amend?.(created, action)) ?? action;
    if (wholeRecord && seen.shown) next = { ...next, data: { ...wholeRecord(seen.shown), ...next.data } };
  }

  const result = yield* send(next, member);
  if (!mayHaveArrived(result)) return settle(result);
  const seen = yield* look(trace, action);
  const found = seen && trace.find(seen.shown, action);
  if (found) return settle(arrived(found, isRefused(result)));
  if (seen || !result.error || isRefused(result)) return settle(result);
  doubts.set(content, action);
  // Meanwhile pages show what was there before.
  yield* spawn(isCutShort, () => untilLearnt(() => ask(trace, action)));
  return { error: { ...result.error, effect: 'unknown' } } satisfies RequestResult as RequestResult;
}
