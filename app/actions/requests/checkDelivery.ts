import type { SagaGenerator } from 'typed-redux-saga';
import type { ApiAction, DeliveryCheck } from '../actionTypes';
import { reportError } from './reportError';
import { isSuccess, request } from './request';
import { isFinalRejection } from './statusCodes';
import { WITHOUT_PROGRESS } from './withoutProgress';

/** The result of a check to which the server has replied. */
interface DeliveryResult {
  /** If the change has arrived: the record that the reply to the change would have contained. */
  found?: object;
}

/**
 * Loads the records in which a change would show, to find out whether it has arrived. Returns undefined if the server gave no
 * usable reply.
 */
export function* checkDelivery(
  check: DeliveryCheck,
  change: ApiAction,
): SagaGenerator<DeliveryResult | undefined> {
  const result = yield* runCheck(check, change);
  return result && !result.found && check.fallback ? yield* checkDelivery(check.fallback, change) : result;
}

/** A check that throws is reported, and counts as "not found". */
function* runCheck(check: DeliveryCheck, change: ApiAction): SagaGenerator<DeliveryResult | undefined> {
  let isRecordMissing = true;
  try {
    for (const load of check.loads(change)) {
      const done = yield* request({ ...load, ...WITHOUT_PROGRESS, allPages: true });
      if (!isSuccess(done) && !isFinalRejection(done ?? {})) return undefined;
      if (isSuccess(done) && done.data) return { found: check.find(done.data, change) };
      isRecordMissing &&= done?.statusCode === 404;
    }
    return { found: isRecordMissing ? check.find(null, change) : undefined };
  } catch (error) {
    reportError(error);
    return {};
  }
}
