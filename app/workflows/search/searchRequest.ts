import type { actions } from '../../actions/actions';
import type { ApiDone, AppAction } from '../../actions/actionTypes';
import { isSuccess } from '../../actions/requests/request';
import type { Id } from '../../model/records/common';
import type { Query } from '../../model/search/query';

type Creators = typeof actions.app.search;
export type SearchAction<Name extends keyof Creators> = ReturnType<Creators[Name]>;

export interface Results {
  results?: readonly unknown[];
}

/**
 * The payload of a search. The server gets the query as text, and the store gets it as an object, because it stores the
 * filters.
 */
export function searchRequest(
  searchType: string,
  query: Query,
  { startingAfter, facetsOnly }: { startingAfter?: Id; facetsOnly?: true } = {},
) {
  const rawFilters = query.getRequestData();
  return {
    data: { id: searchType, searchType, startingAfter, rawFilters, facetsOnly },
    filters: { startingAfter, query: JSON.stringify(rawFilters) },
  };
}

/** Whether a search has found anything. A failed search counts as one without results. */
export const hasResults = (done: ApiDone<Results> | null) =>
  isSuccess(done) && Boolean(done.data?.results?.length);

/** The options of an action that changes filters, for the search that follows it. */
export const optionsOf = ({ type, statuses, module, action, data, ...options }: AppAction<object>) => options;
