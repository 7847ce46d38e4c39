import { actionsSettings, settings } from '../../../actions/actions';
import type { ApiSuccess, AppAction } from '../../../actions/actionTypes';
import type { Id } from '../../../model/records/common';
import type { ListingsFilters, Place } from '../../../model/searchFilters';
import type { ListReply } from '../../helpers';
import { createSlice } from '../../slice';

export interface SavedSearch {
  id: Id;
  name?: string;
  /** The filters of the query as it was built when the search was saved. */
  filters?: ListingsFilters;
  /** Found by the client; false when there is none. */
  place?: Place | false;
}

const { search } = settings;

export const initialState: readonly SavedSearch[] = [];

/** The member's saved searches of sits. */
export const savedSearchFilters = createSlice(initialState, {
  [search.loadListingsSavedSearch.SUCCESS]: (_state, { data }: ApiSuccess<ListReply<SavedSearch>>) =>
    data?.results ?? [],
  // The same searches, completed with their places.
  [actionsSettings.app.search.updateListingsSavedSearch.REQUEST]: (
    _state,
    { data }: AppAction<{ results: readonly SavedSearch[] }>,
  ) => data.results,
  [search.createListingsSavedSearch.SUCCESS]: (state, { data }: ApiSuccess<SavedSearch>) =>
    data ? [...state, data] : state,
  [search.deleteListingsSavedSearch.SUCCESS]: (state, { requestData }: ApiSuccess) =>
    state.filter(({ id }) => id !== requestData?.id),
});
