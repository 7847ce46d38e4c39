import type { SagaGenerator } from 'typed-redux-saga';
import type { ApiAction, Trace } from '../actionTypes';
import { QUIETLY } from './quietly';
import { reportError } from './reportError';
import { isSuccess, request } from './request';
import { isAboutContent } from './verdict';

/** What the server has told of a change. */
interface Told {
  /** Its own record, as its answer would have brought it, if it is there. */
  found?: object;
}

/** Looks for a change where it shows. Gives nothing while the server doesn't answer. */
export function* look(trace: Trace, change: ApiAction): SagaGenerator<Told | undefined> {
  const told = yield* lookAt(trace, change);
  return told && !told.found && trace.elsewhere ? yield* look(trace.elsewhere, change) : told;
}

/** A trace that throws has found nothing. */
function* lookAt(trace: Trace, change: ApiAction): SagaGenerator<Told | undefined> {
  let isGone = true;
  try {
    for (const load of trace.loads(change)) {
      const answer = yield* request({ ...load, ...QUIETLY, allPages: true });
      if (!isSuccess(answer) && !isAboutContent(answer ?? {})) return undefined;
      if (isSuccess(answer) && answer.data) return { found: trace.find(answer.data, change) };
      isGone &&= answer?.statusCode === 404;
    }
    return { found: isGone ? trace.find(null, change) : undefined };
  } catch (error) {
    reportError(error);
    return {};
  }
}
