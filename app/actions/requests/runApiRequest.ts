import type { Task } from 'redux-saga';
import { call, cancel, fork, join, put, type SagaGenerator, select } from 'typed-redux-saga';
import type { ApiAction, ApiActionSettings, ApiDone } from '../actionTypes';
import { ACTIONS_CONFIG_CACHE } from '../actionTypes';
import { isCachedOrInFlight } from './cachedOrInFlight';
import { resolveCaller } from './callers';
import type { ChangeQueue, QueuedChange } from './changeQueue';
import { UNEXPECTED_REPLY } from './checkReply';
import { sendFreshLoad } from './freshLoad';
import { isInDoubt, type RequestResult } from './http';
import { recordChange } from './invalidation';
import { collectSupersedingRequests } from './latestReply';
import { FOR_LOGGED_OUT_MEMBER, waitForLogout } from './memberSession';
import { putSafely, reportError } from './reportError';
import { sendChange } from './sendChange';
import { statusKeyOf, statusSelector } from './status';

/** What every status action tells of its request. */
interface RequestInfo {
  action: ApiAction;
  apiAction: ApiActionSettings;
  actionKey: string;
  /** In ms. */
  requestedAt: number;
  /** Greater than that of every request before it. */
  order: number;
}

/** What has gone out, or waits for its turn. */
export interface StartedRequest {
  info: RequestInfo;
  queued?: QueuedChange;
}

/** Nobody has asked for a quiet load, nor knows of a silent change. */
const isErrorSuppressed = (
  { suppressError, shadowUpdate }: ApiAction,
  { silentBecause }: ApiActionSettings,
) => Boolean(silentBecause || (suppressError ?? shadowUpdate));

type RequestOutcome = Pick<ApiDone, 'status' | 'data' | 'statusCode' | 'isInDoubt'>;

const outcomeWithoutReply = ({ apiAction }: RequestInfo): RequestOutcome => ({
  status: apiAction.ERROR,
  data: null,
  statusCode: null,
  ...(apiAction.verb !== 'GET' && { isInDoubt: true }),
});

/** Gives the store what became of a request, unless that is outdated; tells how it ended. */
function* reportOutcome(result: RequestResult, info: RequestInfo, supersededBy: string[]) {
  const { response, error } = result;
  const { action, apiAction } = info;
  if (!error?.hasNoEffect) recordChange(apiAction, Boolean(response));
  const reply = response ?? error.response;
  const status = response ? apiAction.SUCCESS : reply ? apiAction.FAILURE : apiAction.ERROR;
  const outcome = {
    status,
    data: reply?.data ?? null,
    statusCode: reply?.status ?? null,
    ...(apiAction.verb !== 'GET' && isInDoubt(result) && { isInDoubt: true as const }),
    ...(response?.mayBeEarlierChange && { mayBeEarlierChange: true as const }),
  };
  if (supersededBy.length) return { ...outcome, supersededBy };

  const statusFields = reply
    ? { data: reply.data, statusCode: reply.status, ...(response && { requestData: action.data }) }
    : { error: error?.message, suppressError: isErrorSuppressed(action, apiAction) };
  yield* put({ type: status, ...statusFields, ...info });
  return outcome;
}

/** Sends an announced request, a change when its turn has come, and reports its outcome. */
function* sendAndReport(
  { info, queued }: StartedRequest,
  memberSession: Task,
): SagaGenerator<RequestOutcome> {
  const { action, apiAction } = info;
  const supersededBy: string[] = [];
  const collecting = yield* fork(collectSupersedingRequests, info, supersededBy);
  const previous = queued?.previous && ((yield* join(queued.previous)) as RequestOutcome);
  // A server may say no more than "done".
  const isFresh = previous?.status === apiAction.SUCCESS && previous.data !== null;
  info.requestedAt = Date.now();
  // Whoever has signed in meanwhile sends nothing of the member before.
  const result =
    memberSession.isRunning() &&
    (queued
      ? yield* sendChange(action, memberSession, queued, isFresh)
      : yield* sendFreshLoad(info, memberSession, supersededBy));
  yield* cancel(collecting);
  if (result && memberSession.isRunning()) return yield* reportOutcome(result, info, supersededBy);
  // Ada may have signed out and in again while it was sent, and have loaded what was there before.
  if (result) recordChange(apiAction, false);
  return outcomeWithoutReply(info);
}

/** A DONE repeats its action to every task that follows it; a password is for the server alone. */
function withoutPasswords(action: ApiAction): ApiAction {
  const fields = Object.entries(action.data ?? {});
  const harmless = fields.filter(([name]) => !/password/i.test(name));
  return harmless.length === fields.length ? action : { ...action, data: Object.fromEntries(harmless) };
}

/** Whoever waits for it hears of the end at last. */
function* finishRequest({ info, queued }: StartedRequest, outcome: RequestOutcome) {
  const action = withoutPasswords(info.action);
  const { DONE } = info.apiAction;
  const done: ApiDone = { type: DONE, requestData: action.data, ...outcome, ...info, action };
  queued?.end();
  yield* call(putSafely, done);
  for (const callerAction of [info.action, ...(queued?.duplicates ?? [])]) resolveCaller(callerAction, done);
}

/** Whatever throws for one request is reported, and ends that one as failed. An answer that the store can't take is none. */
function* fail(error: unknown, info: RequestInfo, memberSession?: Task) {
  reportError(error);
  const errorAction = { type: info.apiAction.ERROR, error: UNEXPECTED_REPLY, ...info };
  if (memberSession?.isRunning() !== false) yield* call(putSafely, errorAction);
  return outcomeWithoutReply(info);
}

let latestOrder = 0;

/**
 * Records that the request goes out. Gives nothing for one that isn't needed, which is answered with `null`, and for a change
 * that only repeats the one under way.
 */
export function* startRequest(action: ApiAction, queue: ChangeQueue): SagaGenerator<StartedRequest | null> {
  const apiAction = ACTIONS_CONFIG_CACHE.get(action.type);
  if (!apiAction) {
    reportError(new Error(`No server action has the type ${action.type}`));
    resolveCaller(action, null);
    return null;
  }
  latestOrder += 1;
  const started: StartedRequest = {
    info: { action, apiAction, actionKey: apiAction.module, requestedAt: Date.now(), order: latestOrder },
  };
  const { info } = started;
  try {
    const queued = apiAction.verb === 'GET' ? undefined : queue.enqueue(action, apiAction);
    if (queued === 'duplicate') return null;
    started.queued = queued;
    info.actionKey = statusKeyOf(action, apiAction);
    const entry = yield* select(statusSelector, apiAction, info.actionKey);
    if (isCachedOrInFlight(entry, action, apiAction)) {
      resolveCaller(action, null);
      return null;
    }
    yield* put({ type: apiAction.REQUESTED, ...info });
    return started;
  } catch (error) {
    yield* finishRequest(started, yield* fail(error, info));
    return null;
  }
}

/** Sees a request through to its end, and tells that. It never throws itself: that would end all others as well. */
export function* runApiRequest(started: StartedRequest) {
  const { info } = started;
  const memberSession = yield* fork(waitForLogout);
  let outcome: RequestOutcome;
  try {
    outcome = yield* call(sendAndReport, started, memberSession);
  } catch (error) {
    outcome = yield* fail(error, info, memberSession);
  }
  // What was asked for a member who has left must reach neither the next one's store nor any task.
  const hasLoggedOut = !memberSession.isRunning();
  yield* cancel(memberSession);
  yield* finishRequest(
    started,
    hasLoggedOut ? { ...outcomeWithoutReply(info), ...FOR_LOGGED_OUT_MEMBER } : outcome,
  );
  return outcome;
}
