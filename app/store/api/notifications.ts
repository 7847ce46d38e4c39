import { settings } from '../../actions/actions';
import type { ApiSuccess } from '../../actions/actionTypes';
import { getNotification } from '../../model/normalisers/notifications';
import type { Notification } from '../../model/records/notifications';
import {
  basePaginatedInitialState,
  deletedResultReducer,
  type ListReply,
  loadedDataReducer,
  loadedPaginatedResultsUniqueListReducer,
  type ResourceSlice,
} from '../helpers';
import { createSlice } from '../slice';

export const initialState: ResourceSlice<Notification> = basePaginatedInitialState;

/** The member's list of notifications. Records that a new first page no longer lists stay held. */
export const notifications = createSlice(initialState, {
  [settings.notifications.load.SUCCESS]: (state, action: ApiSuccess<ListReply<Notification>>) => {
    const results = (action.data?.results ?? []).map(getNotification);
    const answer = { ...action, data: { ...action.data, results } };
    return { ...loadedDataReducer(state, answer), ...loadedPaginatedResultsUniqueListReducer(state, answer) };
  },
  [settings.notifications.acknowledgeNotification.SUCCESS]: (state, { data }: ApiSuccess<{ id: string }>) =>
    deletedResultReducer(state, { requestData: data }),
});
