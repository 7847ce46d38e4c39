import { actionsSettings } from '../../../actions/actions';
import type { AppAction } from '../../../actions/actionTypes';
import { createSlice } from '../../slice';

const { search } = actionsSettings.app;

/**
 * How many searches of each type were asked for: the search screen turns to the tab whose count has changed. The
 * requests would not do: one may wait for a look-up, and by then the member is on another tab.
 */
export const initialState: Readonly<Record<string, number>> = {};

const countSearches = (requestType: string) =>
  createSlice(initialState, {
    [requestType]: (calls, { data: { searchType } }: AppAction<{ searchType: string }>) => ({
      ...calls,
      [searchType]: (calls[searchType] ?? 0) + 1,
    }),
  });

export const listingsSearchCalls = countSearches(search.searchListings.REQUEST);
export const profilesSearchCalls = countSearches(search.searchProfiles.REQUEST);
