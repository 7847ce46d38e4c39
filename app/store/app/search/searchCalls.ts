import { settings } from '../../../actions/actions';
import { LISTINGS_RECOMMENDATION } from '../../../model/search/searchTypes';
import { createSlice } from '../../slice';
import type { ListingsSearch } from './listings';
import type { ProfilesSearch } from './profiles';

/** How many searches of each type were started: the search screen turns to the tab whose count has changed. */
export const initialState: Readonly<Record<string, number>> = {};

const count = (calls: typeof initialState, searchType: string) => ({
  ...calls,
  [searchType]: (calls[searchType] ?? 0) + 1,
});

/** Searches that run for a list of groups or a saved search, not for the search screen. */
const UNCOUNTED: readonly string[] = [
  LISTINGS_RECOMMENDATION.recommendations,
  LISTINGS_RECOMMENDATION.savedSearch,
];

export const listingsSearchCalls = createSlice(initialState, {
  [settings.search.loadListings.REQUEST]: (state, { data }: ListingsSearch) =>
    UNCOUNTED.includes(data.searchType) ? state : count(state, data.searchType),
});

export const profilesSearchCalls = createSlice(initialState, {
  [settings.search.loadProfiles.REQUEST]: (state, { data }: ProfilesSearch) => count(state, data.searchType),
});
