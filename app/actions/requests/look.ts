import type { SagaGenerator } from 'typed-redux-saga';
import type { ApiAction, Finding, Trace } from '../actionTypes';
import { QUIETLY } from './quietly';
import { reportError } from './reportError';
import { isSuccess, request } from './request';
import { isAboutContent } from './verdict';

/** What a look at the server has brought. */
export interface Seen {
  /** Whether the server has dealt with it. */
  isAnswered: boolean;
  finding: Finding;
  shown?: unknown;
}

export const UNANSWERED: Seen = { isAnswered: false, finding: undefined };

/** What has left one list may stand in another. */
export function* look(trace: Trace, change: ApiAction, isNextTry: boolean): SagaGenerator<Seen> {
  const seen = yield* lookAt(trace, change, isNextTry);
  return seen.finding === false && trace.elsewhere ? yield* look(trace.elsewhere, change, isNextTry) : seen;
}

/**
 * Looks for a change where it shows. Only the server's own word that the record is gone, or a list that was read to its end,
 * tells that something isn't there; a trace that throws tells nothing.
 */
function* lookAt(trace: Trace, change: ApiAction, isNextTry: boolean) {
  const find = (shown: unknown) => trace.find(shown, change, isNextTry);
  let isAnswered = false;
  let isGone = true;
  try {
    for (const load of trace.loads(change)) {
      const answer = yield* request({ ...load, ...QUIETLY, isWhole: true });
      const shown = isSuccess(answer) && answer.data;
      if (shown) return { isAnswered: true, finding: find(shown), shown } as Seen;
      isAnswered ||= isSuccess(answer) || isAboutContent(answer ?? {});
      isGone &&= answer?.statusCode === 404;
    }
    return { isAnswered, finding: isGone ? find(null) : undefined } as Seen;
  } catch (error) {
    reportError(error);
    return { isAnswered: true, finding: undefined } as Seen;
  }
}
