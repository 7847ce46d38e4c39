import { actionsSettings, settings } from '../../../actions/actions';
import type { ApiSuccess, AppAction } from '../../../actions/actionTypes';
import type { SavedSearchFilter } from '../../../model/search/savedSearches';
import type { ListReply } from '../../helpers';
import { createSlice } from '../../slice';

const { search } = settings;

export const initialState: readonly SavedSearchFilter[] = [];

/** The member's saved searches of sits. */
export const savedSearchFilters = createSlice(initialState, {
  [search.loadListingsSavedSearch.SUCCESS]: (_state, { data }: ApiSuccess<ListReply<SavedSearchFilter>>) =>
    data?.results ?? [],
  // The same searches, completed with their places.
  [actionsSettings.app.search.updateListingsSavedSearch.REQUEST]: (
    _state,
    { data }: AppAction<{ results: readonly SavedSearchFilter[] }>,
  ) => data.results,
  [search.createListingsSavedSearch.SUCCESS]: (state, { data }: ApiSuccess<SavedSearchFilter>) =>
    data ? [...state, data] : state,
  [search.deleteListingsSavedSearch.SUCCESS]: (state, { requestData }: ApiSuccess) =>
    state.filter(({ id }) => id !== requestData?.id),
});
