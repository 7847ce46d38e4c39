import { settings } from '../../../actions/actions';
import type { ApiSuccess, RequestData } from '../../../actions/actionTypes';
import type { Coordinates, Id } from '../../../model/records/common';
import type { ServerListing, ServerProfile } from '../../../model/records/payloads';
import { DEFAULT_SEARCH_TYPE } from '../../../model/search/searchTypes';
import type { ListReply } from '../../helpers';
import { createSlice } from '../../slice';

/** Counts by facet name; the search map reads areas with their position, the filter pages sit lengths. */
export type Facets = Readonly<
  Record<string, readonly { slug: string; count: number; coordinates?: Coordinates }[]>
>;

export type SearchReply<Item> = ListReply<Item> & { total?: number; facets?: Facets };

export interface SearchRequest extends RequestData {
  searchType?: string;
  /** Asks for the facets of a search alone: its items aren't stored. */
  facetsOnly?: boolean;
  /** Of the one list that has no cursor. */
  page?: number;
}

export type SearchAnswer<Item> = ApiSuccess<SearchReply<Item>, SearchRequest>;

/** The ids in the order in which the server ranked them, page after page, repeats included. */
export interface ResultList {
  results: readonly Id[];
  total?: number;
  facets?: Facets;
}

/** A first page replaces the list; a further one continues it, if the list still ends where it was asked for. */
export function loadResults<Item extends { id?: Id }>(
  held: ResultList | undefined,
  { data, requestData }: SearchAnswer<Item>,
): ResultList {
  const cursor = requestData?.startingAfter;
  if (cursor && held && held.results.at(-1) !== cursor) return held;
  const ids = (data?.results ?? []).map(({ id }) => id as Id);
  return {
    results: cursor && held ? [...held.results, ...ids] : ids,
    total: data?.total,
    facets: data?.facets,
  };
}

export const searchTypeOf = (request: SearchRequest | undefined) =>
  request?.searchType ?? DEFAULT_SEARCH_TYPE;

/** One list per search type. */
export const initialState: Readonly<Record<string, ResultList>> = {};

const createEntries = <Item extends { id?: Id }>(loaded: string) =>
  createSlice(initialState, {
    [loaded]: (state, action: SearchAnswer<Item>) => {
      const searchType = searchTypeOf(action.requestData);
      return { ...state, [searchType]: loadResults(state[searchType], action) };
    },
  });

export const listings = createEntries<ServerListing>(settings.search.loadListings.SUCCESS);
export const profiles = createEntries<ServerProfile>(settings.search.loadProfiles.SUCCESS);
