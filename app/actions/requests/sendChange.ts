import type { Task } from 'redux-saga';
import { call, delay, select, spawn } from 'typed-redux-saga';
import { ApiConfig } from '../../config/ApiConfig';
import { isIdName } from '../../model/textIds';
import { ACTIONS_CONFIG_CACHE, type ApiAction, type ApiActionSettings, type Trace } from '../actionTypes';
import { checkAnswer } from './checkAnswer';
import { isCutShort } from './formerMember';
import { type RequestResult, withoutEffect } from './http';
import { inTime } from './inTime';
import { look, UNANSWERED } from './look';
import { NO_ANSWER } from './renewal';
import { sendRequest } from './sendRequest';
import { getHeldRecords, isOffline } from './status';
import type { Doubt, Turn } from './turns';
import { untilLearnt } from './untilLearnt';
import { isAboutContent, isUnclear } from './verdict';

const rowOf = ({ type }: ApiAction) => ACTIONS_CONFIG_CACHE.get(type) as ApiActionSettings;

/** What the sender doesn't know, such as an id that is empty, must not empty what the record says of it. */
function withoutUnknown(change: ApiAction): ApiAction {
  const isKnown = ([name, value]: [string, unknown]) =>
    value !== undefined && (value !== '' || !isIdName(name));
  return { ...change, data: Object.fromEntries(Object.entries(change.data).filter(isKnown)) };
}

/** The server has judged the content, which an earlier try of the same may explain. */
const isRefused = ({ error }: RequestResult) => isAboutContent({ statusCode: error?.response?.status });

const mayHaveArrived = (result: RequestResult) => {
  const { error } = result;
  if (!error || error.effect) return false;
  return isUnclear({ statusCode: error.response?.status }) || isRefused(result);
};

/** What was found stands in for the answer. */
const arrived = (data: unknown, isEarlier: boolean): RequestResult => ({
  response: { data, status: 200, ...(isEarlier && { isEarlier }) },
});

/** Whatever a phone without a network has tried to send never left it. */
function* send(action: ApiAction, member: Task) {
  const row = rowOf(action);
  const wasOffline = yield* select(isOffline);
  const result = checkAnswer(yield* call(sendRequest, action, row, member), row);
  const { error } = result;
  // What was to be deleted is gone.
  if (row.verb === 'DELETE' && error?.response?.status === 404)
    return { response: { data: null, status: 200 } };
  const neverLeft = error && !error.response && wasOffline && (yield* select(isOffline));
  return neverLeft ? withoutEffect(error.message) : result;
}

/** How often it is looked for what may have arrived. */
const LOOKS = 30;

/**
 * Looks until the server has answered and nothing can arrive any more, so that what was told as failed shows all the same. One
 * that serves others, and not this, never will answer, nor one asked so often.
 */
function* lookLater(trace: Trace, doubt: Doubt, hasAnswered: boolean) {
  const tooLate = Date.now() + ApiConfig.timeout;
  let left = LOOKS;
  function* hasLearnt(servesOthers = false) {
    left -= 1;
    const { isAnswered, finding } = yield* look(trace, doubt.change, true);
    doubt.mayGoOut ||= !isAnswered && (servesOthers || left === 0);
    return left === 0 || (isAnswered && (Boolean(finding) || Date.now() >= tooLate));
  }
  if (hasAnswered) {
    yield* delay(ApiConfig.timeout);
    if (yield* hasLearnt()) return;
  }
  yield* untilLearnt(hasLearnt);
}

/** Without a clear answer it may have arrived, and nobody could learn that. */
function inDoubt(result: RequestResult): RequestResult {
  const { error } = result;
  const isSo = error && !error.effect && isUnclear({ statusCode: error.response?.status });
  return isSo ? { error: { ...error, effect: 'unknown' } } : result;
}

type Earlier = [content: string | symbol, Doubt];

/** What an earlier try of the same page has created is changed, in place of creating a second one. */
function amended({ find, amend }: Trace, change: ApiAction, shown: unknown, earlier: readonly Earlier[]) {
  if (!amend || !shown) return change;
  const changes = earlier.flatMap(([, { change: before, before: held }]) => {
    const created = find(shown, before, true);
    return (created && held && amend(created, change, held)) || [];
  });
  return changes.at(0) ?? change;
}

/**
 * Sends a change, and learns what became of it before anybody is told: without a clear answer it asks the server whether
 * the change has arrived. Where that can't be learnt either, the next try asks first, and sends only what isn't there;
 * what members see of it is loaded as soon as the server gives any answer.
 *
 * No look forbids a change. Where the server won't tell, it goes out as if nobody had asked.
 */
export function* sendChange(asked: ApiAction, member: Task, { content, doubts }: Turn) {
  const action = withoutUnknown(asked);
  const { shownBy: trace, isOnlyOwn, wholeRecord } = rowOf(action);
  if (typeof trace !== 'object' || !content) return inDoubt(yield* send(action, member));

  // Asked for again, or in other words: of one record, or by the page that has asked before.
  const isNextTry = ([earlier, { change }]: Earlier) =>
    earlier === content ||
    (change.type === action.type && (wholeRecord || (trace.amend && change.sentFrom === action.sentFrom)));
  const earlier = [...doubts].filter(isNextTry);
  const settle = (outcome: RequestResult) => {
    for (const [each] of earlier) doubts.delete(each);
    return outcome;
  };

  const wasSent = doubts.has(content);
  let next = action;
  let seen = UNANSWERED;
  if (earlier.length || trace.amend || (wholeRecord && !isOnlyOwn)) {
    const ask = () => look(trace, action, wasSent);
    const mustLearn = () => earlier.some(([, { mayGoOut }]) => !mayGoOut);
    seen = (yield* mustLearn() ? ask() : inTime(ask)) ?? UNANSWERED;
    // One that wasn't there at first may have been decided elsewhere since.
    const isOwn = doubts.get(content)?.mayGoOut === false;
    // A choice that returns to what stands there goes out behind the one before it, which may still arrive.
    const hasReturned = isOnlyOwn && !wasSent;
    if (earlier.length && seen.finding && !hasReturned) return settle(arrived(seen.finding, !isOwn));
    // The line is bad: it might go out twice.
    if (!seen.isAnswered && mustLearn()) return { error: { message: NO_ANSWER, effect: 'unknown' } } as const;
    next = amended(trace, action, seen.shown, earlier);
  }
  const held = yield* select(getHeldRecords);
  next = { ...next, data: { ...rowOf(next).wholeRecord?.(held, next.data), ...next.data } };

  const result = yield* send(next, member);
  if (!member.isRunning()) return result;
  // What stood already, as far as anybody knows, may not have taken the words that came now.
  const wasSo = seen.finding === undefined ? earlier.some(([each]) => each !== content) : !!seen.finding;
  if (result.response) {
    // To a server that says no more than "done" the record itself is the answer.
    const { data } = result.response;
    const mustLook = data === undefined && trace.showsRecord;
    const now = mustLook ? yield* inTime(() => look(trace, action, wasSent)) : undefined;
    return settle(arrived(now?.finding || data, wasSo));
  }
  if (!mayHaveArrived(result)) return settle(result);
  const { finding, isAnswered } = (yield* inTime(() => look(trace, action, wasSent))) ?? UNANSWERED;
  if (finding) return settle(arrived(finding, wasSo || isRefused(result)));
  if (isRefused(result)) return settle(result);
  // What isn't there yet may still be on its way: the app gives up sooner than the server.
  const isMissing = finding === false;
  const doubt: Doubt = { change: action, before: seen.isAnswered ? held : undefined, mayGoOut: isMissing };
  doubts.set(content, doubt);
  // Meanwhile pages show what was there before.
  yield* spawn(isCutShort, () => lookLater(trace, doubt, isAnswered));
  return inDoubt(result);
}
