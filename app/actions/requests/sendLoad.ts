import type { Task } from 'redux-saga';
import { LONGEST_PAGE } from '../../model/lists';
import type { Id } from '../../model/records/common';
import type { ApiAction, ApiActionSettings } from '../actionTypes';
import { checkAnswer } from './checkAnswer';
import { furtherPage } from './furtherPage';
import type { RequestResult } from './http';
import { sendRequest } from './sendRequest';

interface Page {
  results: readonly { id: Id }[];
  hasMore: boolean;
}

function* askFor(load: ApiAction, settings: ApiActionSettings, presence: Task) {
  return checkAnswer(yield* sendRequest(load, settings, presence), settings, load);
}

/**
 * The answer to a load. A list that is shown whole comes with the rows of all its pages; those behind one that fails are
 * left out.
 */
export function* sendLoad(load: ApiAction, settings: ApiActionSettings, presence: Task) {
  const first = yield* askFor(load, settings, presence);
  if (!first.response || !(settings.allPages || load.allPages)) return first;
  const page = first.response.data as Page | null;
  // Plain rows and records are whole.
  if (!page?.hasMore) return first;
  const long = { ...load, filters: { ...load.filters, limit: LONGEST_PAGE } };
  let { results } = page;
  let hasMore = true;
  while (hasMore && presence.isRunning()) {
    const next = yield* askFor(furtherPage(long, results[results.length - 1].id), settings, presence);
    if (!next.response) break;
    const further = next.response.data as Page;
    const known = new Set(results.map(({ id }) => id));
    const added = further.results.filter(({ id }) => !known.has(id));
    results = [...results, ...added];
    hasMore = further.hasMore && added.length > 0;
  }
  const data = { ...page, results, hasMore };
  return { response: { ...first.response, data } } satisfies RequestResult as RequestResult;
}
