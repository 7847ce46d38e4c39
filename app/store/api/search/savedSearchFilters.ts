import { actionsSettings, settings } from '../../../actions/actions';
import type { ApiSuccess, AppAction } from '../../../actions/actionTypes';
import { type SavedSearchFilter, withPlace } from '../../../model/search/savedSearches';
import { type ListReply, withItem } from '../../helpers';
import { createSlice } from '../../slice';

const { search } = settings;

export const initialState: readonly SavedSearchFilter[] = [];

/** The member's saved searches of sits. */
export const savedSearchFilters = createSlice(initialState, {
  // The server sends no places, and not every load is followed by a lookup. So the known places stay.
  [search.loadListingsSavedSearch.SUCCESS]: (state, { data }: ApiSuccess<ListReply<SavedSearchFilter>>) =>
    (data?.results ?? []).map((loaded) => withPlace(loaded, state.find(({ id }) => id === loaded.id)?.place)),
  // The same searches, completed with their places.
  [actionsSettings.app.search.updateListingsSavedSearch.REQUEST]: (
    _state,
    { data }: AppAction<{ results: readonly SavedSearchFilter[] }>,
  ) => data.results,
  [search.createListingsSavedSearch.SUCCESS]: (state, { data }: ApiSuccess<SavedSearchFilter>) =>
    data ? withItem(state, data) : state,
  [search.deleteListingsSavedSearch.SUCCESS]: (state, { requestData }: ApiSuccess) =>
    state.filter(({ id }) => id !== requestData?.id),
});
