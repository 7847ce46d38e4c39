import { actionsSettings, settings } from '../../../actions/actions';
import type { ApiSuccess, RequestData } from '../../../actions/actionTypes';
import { getPageCursor } from '../../../model/lists';
import type { Coordinates, Id } from '../../../model/records/common';
import { DEFAULT_SEARCH_TYPE } from '../../../model/search/searchTypes';
import type { ListReply } from '../../helpers';
import { emptyPagedList, mergePage, type PagedList, pageOf } from '../../pagedList';
import { createSlice, type StoreAction, whenAny } from '../../slice';

/**
 * How many results each value of a facet has, by facet name. The search map reads the facets of areas, whose values have
 * coordinates, and the filter scenes read those of sit lengths.
 */
export type Facets = Readonly<
  Record<string, readonly { slug: string; count: number; coordinates?: Coordinates }[]>
>;

export type SearchReply<Item> = ListReply<Item> & { total?: number; facets?: Facets };

export interface SearchRequest extends RequestData {
  searchType?: string;
  /** Only the facets are needed: the records in the reply aren't stored. */
  facetsOnly?: boolean;
}

export type SearchSuccess<Item> = ApiSuccess<SearchReply<Item>, SearchRequest>;

/** The ids of the results, in the order in which the server ranked them. */
export interface ResultList extends PagedList {
  /** The number of results in all received pages, including repeated ones, but without those that were removed since. */
  received?: number;
  total?: number;
  facets?: Facets;
  /** Another search has been started since. Lists no longer show these results, but the map keeps its pins. */
  isOutdated?: boolean;
}

export const noResults: ResultList = emptyPagedList;

/** A first page replaces the list, because its search may have other filters. */
export function mergeResults(list: ResultList, action: SearchSuccess<{ id: Id }>): ResultList {
  const page = pageOf(action);
  if (list.isOutdated && page.after !== undefined) return list;
  const previous = page.after === undefined ? noResults : list;
  const next = mergePage(previous, page);
  if (next === previous) return list;
  const { total, facets } = action.data ?? {};
  const isNew = [previous.pages?.cursor, getPageCursor(previous)].includes(page.after);
  const received = (previous.received ?? 0) + (isNew ? page.ids.length : 0);
  const hasMore = total === undefined ? page.hasMore : page.ids.length > 0 && received < total;
  return { ...next, hasMore, received, total: total ?? (hasMore ? undefined : received), facets };
}

export const markAsOutdated = (list: ResultList): ResultList => ({ ...list, isOutdated: true });

export const searchTypeOf = (request: SearchRequest | undefined) =>
  request?.searchType ?? DEFAULT_SEARCH_TYPE;

/** One list per search type. */
export const initialState: Readonly<Record<string, ResultList>> = {};

type Loads = (typeof settings.search)['loadListings' | 'loadProfiles'];
type SearchOptions = { data?: SearchRequest; shadowUpdate?: boolean };
/** A request, which has its options in `action`, or the app action that leads to one. */
type SearchStart = StoreAction & SearchOptions & { action?: SearchOptions };

/**
 * A request for a first page marks the stored results as outdated. So does each action in `startTypes`, because it may have to
 * wait before it sends the request. With `shadowUpdate` the same search is repeated, so its results stay.
 */
const createResultLists = (load: Loads, startTypes: readonly string[] = []) =>
  createSlice(initialState, {
    ...whenAny([load.REQUESTED, ...startTypes], (state: typeof initialState, start: SearchStart) => {
      const { data: request = start.data, shadowUpdate = start.shadowUpdate } = start.action ?? {};
      const searchType = searchTypeOf(request);
      const list = state[searchType];
      const isNewSearch = !request?.startingAfter && !shadowUpdate;
      return list && isNewSearch ? { ...state, [searchType]: markAsOutdated(list) } : state;
    }),
    [load.SUCCESS]: (state, action: SearchSuccess<{ id: Id }>) => {
      const searchType = searchTypeOf(action.requestData);
      return { ...state, [searchType]: mergeResults(state[searchType] ?? noResults, action) };
    },
  });

export const listings = createResultLists(settings.search.loadListings);
export const profiles = createResultLists(settings.search.loadProfiles, [
  actionsSettings.app.search.searchProfiles.REQUEST,
]);
