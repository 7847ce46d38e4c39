import type { Task } from 'redux-saga';
import { call, delay, select, spawn } from 'typed-redux-saga';
import { LOST_REPLY } from '../../config/ApiConfig';
import { isIdName } from '../../model/stringifyIds';
import {
  ACTIONS_CONFIG_CACHE,
  type ApiAction,
  type ApiActionSettings,
  type DeliveryCheck,
} from '../actionTypes';
import type { QueuedChange } from './changeQueue';
import { checkDelivery } from './checkDelivery';
import { checkReply } from './checkReply';
import { isInDoubt, type RequestResult, withoutEffect } from './http';
import { runUntilLogout } from './memberSession';
import { retryWithBackoff } from './retryWithBackoff';
import { sendRequest } from './sendRequest';
import { getStoredRecords, isOffline } from './status';
import { isFinalRejection } from './statusCodes';
import { withTimeout } from './withTimeout';

const getSettings = ({ type }: ApiAction) => ACTIONS_CONFIG_CACHE.get(type) as ApiActionSettings;

/** What the sender doesn't know, such as an id that is empty, must not empty what the record says of it. */
function withoutUnknownFields(change: ApiAction): ApiAction {
  const isKnown = ([name, value]: [string, unknown]) =>
    value !== undefined && (value !== '' || !isIdName(name));
  return { ...change, data: Object.fromEntries(Object.entries(change.data).filter(isKnown)) };
}

/** Whatever a phone without a network has tried to send never left it. */
function* send(change: ApiAction, memberSession: Task) {
  const settings = getSettings(change);
  const wasOffline = yield* select(isOffline);
  const result = checkReply(yield* call(sendRequest, change, settings, memberSession), settings);
  const { error } = result;
  // What was to be deleted is gone.
  if (settings.verb === 'DELETE' && error?.response?.status === 404)
    return { response: { data: null, status: 200 } };
  const neverLeft = error && !error.response && wasOffline && (yield* select(isOffline));
  return neverLeft ? withoutEffect(error.message) : result;
}

/** Laid over the record as the phone holds it, where the server takes that whole. */
function* sendWholeRecord(change: ApiAction, memberSession: Task) {
  const record = getSettings(change).wholeRecord?.(yield* select(getStoredRecords), change.data);
  return yield* send({ ...change, data: { ...record, ...change.data } }, memberSession);
}

const hasFinalRejection = ({ error }: RequestResult) =>
  isFinalRejection({ statusCode: error?.response?.status });

/** An earlier try may explain a refusal. To a server that says no more than "done" the record itself is the answer. */
const isConclusive = (result: RequestResult, { needsRecord }: DeliveryCheck) =>
  result.response
    ? result.response.data !== undefined || !needsRecord
    : !isInDoubt(result) && !hasFinalRejection(result);

/**
 * For the pages, which the loads of a look fill: they show what was there before, until the server tells. It may still deal with the
 * change for a while, and is asked once more then.
 */
function* recheckLater(check: DeliveryCheck, change: ApiAction, hasResult: boolean) {
  const repeatCheck = () => checkDelivery(check, change);
  if (!hasResult) yield* retryWithBackoff(repeatCheck);
  yield* delay(LOST_REPLY.maxProcessing);
  if (!(yield* repeatCheck())) yield* retryWithBackoff(repeatCheck);
}

/**
 * Sends a change. Without a clear answer it is looked for once, and then the member is told.
 *
 * Ada declines, and neither the answer nor the look comes through: she hears of an error. When she declines again, the server
 * is asked first, and the second "no" goes out unless the first is found. The record `isFresh` where the same kind of change has
 * just brought it.
 */
export function* sendChange(
  action: ApiAction,
  memberSession: Task,
  { contentKey, inDoubt }: QueuedChange,
  isFresh: boolean,
) {
  const change = withoutUnknownFields(action);
  const { deliveryCheck: check, wholeRecord } = getSettings(change);
  if (typeof check !== 'object') return yield* send(change, memberSession);
  const checkOnce = () => withTimeout(() => checkDelivery(check, change));

  const deliveryBefore = inDoubt.size || (wholeRecord && !isFresh) ? yield* checkOnce() : undefined;
  if (!memberSession.isRunning()) return undefined;
  if (deliveryBefore?.found && inDoubt.has(contentKey)) {
    inDoubt.clear();
    return { response: { data: deliveryBefore.found, status: 200, mayBeEarlierChange: true } };
  }

  const result = yield* sendWholeRecord(change, memberSession);
  if (!memberSession.isRunning()) return result;
  const deliveryAfter = isConclusive(result, check) ? undefined : yield* checkOnce();
  if (result.response || deliveryAfter?.found) {
    // Only its words tell whether it is this one, where something like it may have been there before.
    const mayHaveExisted = inDoubt.size > 0 || !(result.response || wholeRecord);
    const mayBeEarlierChange = deliveryBefore ? deliveryBefore.found !== undefined : mayHaveExisted;
    inDoubt.clear();
    return {
      response: {
        status: 200,
        ...result.response,
        data: deliveryAfter?.found ?? result.response?.data,
        mayBeEarlierChange,
      },
    };
  }
  if (hasFinalRejection(result)) inDoubt.clear();
  if (isInDoubt(result)) {
    inDoubt.add(contentKey);
    yield* spawn(runUntilLogout, () => recheckLater(check, change, deliveryAfter !== undefined));
  }
  return result;
}
