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

/** The fields that all status actions of a request have, from REQUESTED to DONE. */
interface RequestInfo {
  action: ApiAction;
  apiAction: ApiActionSettings;
  /** The request's status key. */
  actionKey: string;
  /** When the request was sent, in ms. */
  requestedAt: number;
  /** Later requests have a greater number. */
  order: number;
}

/** A request whose REQUESTED has been dispatched. A change may still be waiting in the queue. */
export interface StartedRequest {
  info: RequestInfo;
  queued?: QueuedChange;
}

/**
 * Whether members see no error message if no reply comes. They see none for silent changes, with `suppressError`, and by
 * default with `shadowUpdate`.
 */
const isErrorSuppressed = (
  { suppressError, shadowUpdate }: ApiAction,
  { silentBecause }: ApiActionSettings,
) => Boolean(silentBecause || (suppressError ?? shadowUpdate));

type RequestOutcome = Pick<ApiDone, 'status' | 'data' | 'statusCode' | 'isInDoubt'>;

const outcomeWithoutReply = ({ apiAction: settings }: RequestInfo): RequestOutcome => ({
  status: settings.ERROR,
  data: null,
  statusCode: null,
  ...(settings.verb !== 'GET' && { isInDoubt: true }),
});

/** Dispatches SUCCESS, FAILURE or ERROR, unless a later request has superseded this one. Returns the outcome for the DONE. */
function* reportOutcome(result: RequestResult, info: RequestInfo, supersededBy: string[]) {
  const { response, error } = result;
  const { action, apiAction: settings } = info;
  if (!error?.hasNoEffect) recordChange(settings, Boolean(response));
  const reply = response ?? error.response;
  const status = response ? settings.SUCCESS : reply ? settings.FAILURE : settings.ERROR;
  const outcome = {
    status,
    data: reply?.data ?? null,
    statusCode: reply?.status ?? null,
    ...(settings.verb !== 'GET' && isInDoubt(result) && { isInDoubt: true as const }),
    ...(response?.mayBeEarlierChange && { mayBeEarlierChange: true as const }),
  };
  if (supersededBy.length) return { ...outcome, supersededBy };

  const statusFields = reply
    ? { data: reply.data, statusCode: reply.status, ...(response && { requestData: action.data }) }
    : { error: error?.message, suppressError: isErrorSuppressed(action, settings) };
  yield* put({ type: status, ...statusFields, ...info });
  return outcome;
}

/** Sends the request and reports its outcome. A change first waits for the previous change in the queue. */
function* sendAndReport(
  { info, queued }: StartedRequest,
  memberSession: Task,
): SagaGenerator<RequestOutcome> {
  const { action, apiAction: settings } = info;
  const supersededBy: string[] = [];
  const repeatedBy = new Set<ApiAction>();
  const collecting = yield* fork(collectSupersedingRequests, info, supersededBy, repeatedBy);
  const previous = queued?.previous && ((yield* join(queued.previous)) as RequestOutcome);
  // If the previous change was the same server action, it has just returned the newest version of the record, unless its reply
  // was empty.
  const isFresh = previous?.status === settings.SUCCESS && previous.data !== null;
  info.requestedAt = Date.now();
  // The member may have logged out while the change was waiting. It must not be sent in the next member's name.
  const result =
    memberSession.isRunning() &&
    (queued
      ? yield* sendChange(action, memberSession, queued, isFresh)
      : yield* sendFreshLoad(info, memberSession, supersededBy, repeatedBy));
  yield* cancel(collecting);
  if (result && memberSession.isRunning()) return yield* reportOutcome(result, info, supersededBy);
  // The member logged out while the change was in flight, and may have signed in again since. The data that they have loaded
  // may be from before the change, so it counts as stale.
  if (result) recordChange(settings, false);
  return outcomeWithoutReply(info);
}

/** The DONE contains the action again, and every task can read it. Passwords are only for the server. */
function withoutPasswords(action: ApiAction): ApiAction {
  const fields = Object.entries(action.data ?? {});
  const harmless = fields.filter(([name]) => !/password/i.test(name));
  return harmless.length === fields.length ? action : { ...action, data: Object.fromEntries(harmless) };
}

/** Dispatches the DONE, then passes it to all callers that wait for this request. */
function* finishRequest({ info, queued }: StartedRequest, outcome: RequestOutcome) {
  const action = withoutPasswords(info.action);
  const { DONE } = info.apiAction;
  const done: ApiDone = { type: DONE, requestData: action.data, ...outcome, ...info, action };
  queued?.end();
  yield* call(putSafely, done);
  for (const callerAction of [info.action, ...(queued?.duplicates ?? [])]) resolveCaller(callerAction, done);
}

/** Reports an error that was thrown while a request was handled, for example by a reducer, and ends that request with ERROR. */
function* fail(error: unknown, info: RequestInfo, memberSession?: Task) {
  reportError(error);
  const errorAction = { type: info.apiAction.ERROR, error: UNEXPECTED_REPLY, ...info };
  if (memberSession?.isRunning() !== false) yield* call(putSafely, errorAction);
  return outcomeWithoutReply(info);
}

let latestOrder = 0;

/**
 * Dispatches REQUESTED. If the request isn't needed, it returns `null` instead:
 * - for a load that is cached or in flight. Its caller gets `null` as well;
 * - for a change that is identical to the one before it in the queue. Its caller gets that one's DONE.
 */
export function* startRequest(action: ApiAction, queue: ChangeQueue): SagaGenerator<StartedRequest | null> {
  const settings = ACTIONS_CONFIG_CACHE.get(action.type);
  if (!settings) {
    reportError(new Error(`No server action has the type ${action.type}`));
    resolveCaller(action, null);
    return null;
  }
  latestOrder += 1;
  const started: StartedRequest = {
    info: {
      action,
      apiAction: settings,
      actionKey: settings.module,
      requestedAt: Date.now(),
      order: latestOrder,
    },
  };
  const { info } = started;
  try {
    const queued = settings.verb === 'GET' ? undefined : queue.enqueue(action, settings);
    if (queued === 'duplicate') return null;
    started.queued = queued;
    info.actionKey = statusKeyOf(action, settings);
    const entry = yield* select(statusSelector, settings, info.actionKey);
    if (isCachedOrInFlight(entry, action, settings)) {
      resolveCaller(action, null);
      return null;
    }
    yield* put({ type: settings.REQUESTED, ...info });
    return started;
  } catch (error) {
    yield* finishRequest(started, yield* fail(error, info));
    return null;
  }
}

/** Runs a request until its DONE and returns the outcome. Never throws, because the next change waits for this task. */
export function* runApiRequest(started: StartedRequest) {
  const { info } = started;
  const memberSession = yield* fork(waitForLogout);
  let outcome: RequestOutcome;
  try {
    outcome = yield* call(sendAndReport, started, memberSession);
  } catch (error) {
    outcome = yield* fail(error, info, memberSession);
  }
  // After a logout the reply must reach neither the next member's store nor a task, so the DONE comes without it.
  const hasLoggedOut = !memberSession.isRunning();
  yield* cancel(memberSession);
  yield* finishRequest(
    started,
    hasLoggedOut ? { ...outcomeWithoutReply(info), ...FOR_LOGGED_OUT_MEMBER } : outcome,
  );
  return outcome;
}
