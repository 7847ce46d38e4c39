import type { Task } from 'redux-saga';
import { MAX_PAGE_SIZE } from '../../model/lists';
import type { Id } from '../../model/records/common';
import type { ApiAction, ApiActionSettings } from '../actionTypes';
import { checkReply } from './checkReply';
import type { RequestResult } from './http';
import { createNextPageLoad } from './nextPage';
import { sendRequest } from './sendRequest';

interface Page {
  results: readonly { id: Id }[];
  hasMore: boolean;
}

function* requestPage(load: ApiAction, settings: ApiActionSettings, memberSession: Task) {
  return checkReply(yield* sendRequest(load, settings, memberSession), settings, load);
}

/**
 * Sends a load. With `allPages`, it also loads all further pages and returns their rows as one reply. If one of them fails, the
 * reply ends before it and says `hasMore: true`.
 */
export function* sendLoad(load: ApiAction, settings: ApiActionSettings, memberSession: Task) {
  const first = yield* requestPage(load, settings, memberSession);
  if (!first.response || !(settings.allPages || load.allPages)) return first;
  const page = first.response.data as Page | null;
  // Records and lists without pages have no `hasMore`.
  if (!page?.hasMore) return first;
  const loadWithMaxPages = { ...load, filters: { ...load.filters, limit: MAX_PAGE_SIZE } };
  let { results } = page;
  let hasMore = true;
  while (hasMore && memberSession.isRunning()) {
    const next = yield* requestPage(
      createNextPageLoad(loadWithMaxPages, results[results.length - 1].id),
      settings,
      memberSession,
    );
    if (!next.response) break;
    const nextPage = next.response.data as Page;
    const knownIds = new Set(results.map(({ id }) => id));
    const added = nextPage.results.filter(({ id }) => !knownIds.has(id));
    results = [...results, ...added];
    hasMore = nextPage.hasMore && added.length > 0;
  }
  const data = { ...page, results, hasMore };
  return { response: { ...first.response, data } } satisfies RequestResult as RequestResult;
}
