/*
 * Stores what the search scenes look up besides results: countries, place suggestions and facets.
 * Suggestions and facets are kept by search type, and `searchTypeOf` supplies the default type if
 * the request has none, so a reply for one type leaves the others alone.
 */
import { settings } from '../../../actions/actions';
import type { ApiSuccess } from '../../../actions/actionTypes';
import type { Country } from '../../../model/records/common';
import type { Place } from '../../../model/search/storedFilters';
import { createSlice, whenAny } from '../../slice';
import { type Facets, type SearchRequest, type SearchSuccess, searchTypeOf } from './entries';

const { search } = settings;

export const countries = createSlice<readonly Country[]>([], {
  [search.loadCountries.SUCCESS]: (_state, { data }: ApiSuccess<readonly Country[]>) => data ?? [],
});

/** Suggestions of the place search by search type. */
export const places = createSlice<Readonly<Record<string, readonly Place[]>>>(
  {},
  whenAny(
    [search.loadPlaces.SUCCESS, search.loadNearest.SUCCESS],
    (state, { data, requestData }: ApiSuccess<readonly Place[], SearchRequest>) => ({
      ...state,
      [searchTypeOf(requestData)]: data ?? [],
    }),
  ),
);

type LevelFacets = Readonly<Record<string, unknown>>;
interface FacetsRequest extends SearchRequest {
  searchLevel?: string;
  location?: unknown;
}

/** Facets by search type and search level, such as "global". */
export const facets = createSlice<Readonly<Record<string, Readonly<Record<string, LevelFacets>>>>>(
  {},
  whenAny(
    [search.loadListingsFacets.SUCCESS, search.loadProfilesFacets.SUCCESS],
    (
      state,
      { data, requestData }: SearchSuccess<unknown> & ApiSuccess<{ facets?: Facets }, FacetsRequest>,
    ) => {
      const searchType = searchTypeOf(requestData);
      const { searchLevel = 'global', location = null } = requestData ?? {};
      // Facets are merged by name: if `a` and `b` are stored and the reply has only `b`, then `a`
      // stays. `location` and `total` come last, so they always describe the latest request, even
      // if it had no location.
      const level = { ...state[searchType]?.[searchLevel], ...data?.facets, location, total: data?.total };
      return { ...state, [searchType]: { ...state[searchType], [searchLevel]: level } };
    },
  ),
);
