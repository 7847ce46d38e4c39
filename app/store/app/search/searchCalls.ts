import { actionsSettings } from '../../../actions/actions';
import type { AppAction } from '../../../actions/actionTypes';
import { createSlice } from '../../slice';

const { search } = actionsSettings.app;

/**
 * How many searches of each type were started, further pages included. When a count changes, the search scene switches to that
 * tab. The requests themselves can't trigger this: one may have to wait for a lookup, and the member may be on another tab by
 * then.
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
