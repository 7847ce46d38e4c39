import type { ApiAction } from '../actions/actionTypes';
import type { SearchQuery } from '../model/search/query';
import type { Client } from './client';

/** The searches that a server action has asked for, oldest first. */
export const searchesOf = (client: Client, load: () => ApiAction) =>
  client.dispatched(load).map(({ data }) => ({ type: data.searchType, ...(data.rawFilters as SearchQuery) }));
