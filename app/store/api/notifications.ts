import { settings } from '../../actions/actions';
import type { ApiSuccess } from '../../actions/actionTypes';
import { getNotification } from '../../model/normalisers/notifications';
import type { Id } from '../../model/records/common';
import type { Notification } from '../../model/records/notifications';
import {
  basePaginatedInitialState,
  deletedResultReducer,
  including,
  type ListReply,
  loadedDataReducer,
  loadedPaginatedResultsUniqueListReducer,
  type ResourceSlice,
} from '../helpers';
import { createSlice } from '../slice';

interface Notifications extends ResourceSlice<Notification> {
  /** A pressed row is acknowledged while the list is loaded again, whose answer may still hold it. */
  acknowledged?: readonly Id[];
}

export const initialState: Notifications = basePaginatedInitialState;

/** The member's list of notifications. Records that a new first page no longer lists stay held. */
export const notifications = createSlice(initialState, {
  [settings.notifications.load.SUCCESS]: (state, action: ApiSuccess<ListReply<Notification>>) => {
    const results = (action.data?.results ?? [])
      .map(getNotification)
      .filter(({ id }) => !state.acknowledged?.includes(id));
    const answer = { ...action, data: { ...action.data, results } };
    return { ...loadedDataReducer(state, answer), ...loadedPaginatedResultsUniqueListReducer(state, answer) };
  },
  [settings.notifications.acknowledgeNotification.SUCCESS]: (state, { data }: ApiSuccess<{ id: string }>) =>
    data
      ? {
          ...deletedResultReducer(state, { requestData: data }),
          acknowledged: including(state.acknowledged ?? [], data.id),
        }
      : state,
});
