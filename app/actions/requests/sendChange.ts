import type { Task } from 'redux-saga';
import { call, delay, select, spawn } from 'typed-redux-saga';
import { LOST_REPLY } from '../../config/ApiConfig';
import { isIdName } from '../../model/convertIdsAndPositions';
import {
  ACTIONS_CONFIG_CACHE,
  type ApiAction,
  type ApiActionSettings,
  type DeliveryCheck,
} from '../actionTypes';
import type { QueuedChange } from './changeQueue';
import { checkDelivery } from './checkDelivery';
import { checkReply } from './checkReply';
import { errorWithoutEffect, isInDoubt, type RequestResult } from './http';
import { runUntilLogout } from './memberSession';
import { retryWithBackoff } from './retryWithBackoff';
import { sendRequest } from './sendRequest';
import { getStoredRecords, isOffline } from './status';
import { isFinalRejection } from './statusCodes';
import { withTimeout } from './withTimeout';

const getSettings = ({ type }: ApiAction) => ACTIONS_CONFIG_CACHE.get(type) as ApiActionSettings;

/** Removes undefined fields and empty ids. The sender doesn't know them, and they would overwrite the stored record's. */
function withoutUnknownFields(change: ApiAction): ApiAction {
  const isKnown = ([name, value]: [string, unknown]) =>
    value !== undefined && (value !== '' || !isIdName(name));
  return { ...change, data: Object.fromEntries(Object.entries(change.data).filter(isKnown)) };
}

/** Sends the change. If the phone was offline before and after, the change has certainly not reached the server. */
function* send(change: ApiAction, memberSession: Task) {
  const settings = getSettings(change);
  const wasOffline = yield* select(isOffline);
  const result = checkReply(yield* call(sendRequest, change, settings, memberSession), settings);
  const { error } = result;
  // The record to delete is already gone.
  if (settings.verb === 'DELETE' && error?.response?.status === 404)
    return { response: { data: null, status: 200 } };
  const neverLeft = error && !error.response && wasOffline && (yield* select(isOffline));
  return neverLeft ? errorWithoutEffect(error.message) : result;
}

/** For endpoints that take the whole record, merges the change into the stored record before sending it. */
function* sendWholeRecord(change: ApiAction, memberSession: Task) {
  const record = getSettings(change).wholeRecord?.(yield* select(getStoredRecords), change.data);
  return yield* send({ ...change, data: { ...record, ...change.data } }, memberSession);
}

const hasFinalRejection = ({ error }: RequestResult) =>
  isFinalRejection({ statusCode: error?.response?.status });

/**
 * Whether the app can use the result as it is. Otherwise a delivery check follows:
 * - if the reply was lost, or has a status from 500 on;
 * - if the reply is empty although the app needs the record;
 * - after every final rejection, because an earlier attempt may have succeeded and be the reason.
 */
const isConclusive = (result: RequestResult, { needsRecord }: DeliveryCheck) =>
  result.response
    ? result.response.data !== undefined || !needsRecord
    : !isInDoubt(result) && !hasFinalRejection(result);

/**
 * Runs two more delivery checks, because their loads also bring open pages up to date. Each is repeated until the server
 * replies. The first isn't needed if an earlier check `hasResult`. The second follows `LOST_REPLY.maxProcessing` later, because
 * the server may still have been working on the change.
 */
function* recheckLater(check: DeliveryCheck, change: ApiAction, hasResult: boolean) {
  const repeatCheck = () => checkDelivery(check, change);
  if (!hasResult) yield* retryWithBackoff(repeatCheck);
  yield* delay(LOST_REPLY.maxProcessing);
  if (!(yield* repeatCheck())) yield* retryWithBackoff(repeatCheck);
}

/**
 * Sends a change. If the reply doesn't say whether it has taken effect, a delivery check finds out.
 *
 * 1. The check runs before sending if an earlier change of the same path is in doubt. If that was an identical one and has
 *    arrived, nothing is sent.
 * 2. The check also runs before sending if the server takes the whole record, because it loads the newest version. That isn't
 *    needed if the record `isFresh`: the same server action has just changed and returned it.
 * 3. After an inconclusive reply the check runs once more. If it finds the change, the change has succeeded.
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
    // The record may come from an earlier change with another text. The sender must then compare the texts. If the check before
    // sending had a result, it has shown whether there was such a change. Otherwise there may be one
    // - if another change is in doubt;
    // - if the server hasn't replied with a success. That doesn't count for whole records, because their newest version was
    //   usually known, and a wrong guess would send the same text twice.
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
