import type { ApiAction } from '../actions/actionTypes';
import type { SearchQuery } from '../model/search/query';
import type { Client } from './client';

/** The search queries that were sent with a server action, oldest first. */
export const searchesOf = (client: Client, load: () => ApiAction) =>
  client.dispatched(load).map(({ data }) => ({ type: data.searchType, ...(data.rawFilters as SearchQuery) }));
