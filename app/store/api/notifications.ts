import { settings } from '../../actions/actions';
import type { ApiSuccess } from '../../actions/actionTypes';
import { getNotification } from '../../model/normalisers/notifications';
import type { Id } from '../../model/records/common';
import type { Notification } from '../../model/records/notifications';
import {
  basePaginatedInitialState,
  including,
  type ListReply,
  loadedDataReducer,
  type Records,
  withoutRecord,
} from '../helpers';
import { type PagedList, pageOf, removeRows, takePage } from '../pagedList';
import { createSlice } from '../slice';

interface Notifications extends PagedList {
  data: Records<Notification>;
  /** A pressed row is acknowledged while the list is loaded again, whose answer may still hold it. */
  acknowledged?: readonly Id[];
}

export const initialState: Notifications = basePaginatedInitialState;

const withoutRead = (state: Notifications, { data }: ApiSuccess<{ id: string }>): Notifications =>
  data
    ? {
        ...removeRows(state, (id) => id === data.id),
        data: withoutRecord(state.data, data.id),
        acknowledged: including(state.acknowledged ?? [], data.id),
      }
    : state;

/** The member's list of notifications. Records that a new first page no longer lists stay held. */
export const notifications = createSlice(initialState, {
  [settings.notifications.load.SUCCESS]: (state, action: ApiSuccess<ListReply<Notification>>) => {
    const isNews = (id: Id) => !state.acknowledged?.includes(id);
    const results = (action.data?.results ?? []).map(getNotification).filter(({ id }) => isNews(id));
    const page = pageOf(action);
    return takePage(loadedDataReducer(state, { data: { results } }), {
      ...page,
      ids: page.ids.filter(isNews),
    });
  },
  [settings.notifications.acknowledgeNotification.SUCCESS]: withoutRead,
  [settings.notifications.clearNotification.SUCCESS]: withoutRead,
});
