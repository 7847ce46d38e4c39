import type { SagaGenerator } from 'typed-redux-saga';
import type { ApiAction, DeliveryCheck } from '../actionTypes';
import { reportError } from './reportError';
import { isSuccess, request } from './request';
import { isFinalRejection } from './statusCodes';
import { WITHOUT_PROGRESS } from './withoutProgress';

/** What the server has told of a change. */
interface DeliveryResult {
  /** Its own record, as its answer would have brought it, if it is there. */
  found?: object;
}

/** Looks for a change where it shows. Gives nothing while the server doesn't answer. */
export function* checkDelivery(
  check: DeliveryCheck,
  change: ApiAction,
): SagaGenerator<DeliveryResult | undefined> {
  const result = yield* runCheck(check, change);
  return result && !result.found && check.fallback ? yield* checkDelivery(check.fallback, change) : result;
}

/** A trace that throws has found nothing. */
function* runCheck(check: DeliveryCheck, change: ApiAction): SagaGenerator<DeliveryResult | undefined> {
  let isNotFound = true;
  try {
    for (const load of check.loads(change)) {
      const done = yield* request({ ...load, ...WITHOUT_PROGRESS, allPages: true });
      if (!isSuccess(done) && !isFinalRejection(done ?? {})) return undefined;
      if (isSuccess(done) && done.data) return { found: check.find(done.data, change) };
      isNotFound &&= done?.statusCode === 404;
    }
    return { found: isNotFound ? check.find(null, change) : undefined };
  } catch (error) {
    reportError(error);
    return {};
  }
}
