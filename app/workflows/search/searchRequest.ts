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

/** How a query travels: as text to the server, and as a record to the store, which keeps its filters. */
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

/** A search that failed has found nothing either. */
export const hasResults = (done: ApiDone<Results> | null) =>
  isSuccess(done) && Boolean(done.data?.results?.length);

/** What a change of filters hands on to the search that follows it. */
export const optionsOf = ({ type, statuses, module, action, data, ...options }: AppAction<object>) => options;
