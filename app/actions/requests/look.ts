import { isRecord } from '../../model/isRecord';
import type { Id } from '../../model/records/common';
import type { ApiAction, Finding, Trace } from '../actionTypes';
import { furtherPage } from './furtherPage';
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

type Row = { id?: Id };
type Page = { results: readonly Row[]; hasMore: boolean };

/** A list comes in one of these forms; a plain one is whole. */
const pageOf = (answer: unknown) =>
  Array.isArray(answer)
    ? { results: answer, hasMore: false }
    : isRecord(answer) && 'results' in answer
      ? (answer as unknown as Page)
      : undefined;

/** The answer to a load: of a list page by page, until it tells or ends. */
function* readOn(load: ApiAction, find: (shown: unknown) => Finding) {
  let asked = load;
  let before: readonly Row[] = [];
  while (true) {
    const answer = yield* request({ ...asked, forceReload: true, shadowUpdate: true, suppressError: true });
    if (!isSuccess(answer)) return { answer };
    const page = pageOf(answer.data);
    if (!page) return { answer, shown: answer.data };
    const shown = { ...page, results: [...before, ...page.results] };
    const last = page.results.at(-1)?.id;
    if (!page.hasMore || last === undefined || find(shown) !== undefined) return { answer, shown };
    before = shown.results;
    asked = furtherPage(load, last);
  }
}

/**
 * Looks for a change where it shows. Only the server's own word that the record is gone, or a list that was read to its end,
 * tells that something isn't there; a trace that throws tells nothing.
 */
export function* look(trace: Trace, change: ApiAction) {
  const find = (shown: unknown) => trace.find(shown, change);
  let isAnswered = false;
  let isGone = true;
  try {
    for (const load of trace.loads(change)) {
      const { answer, shown } = yield* readOn(load, find);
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
