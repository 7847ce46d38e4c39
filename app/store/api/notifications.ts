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

/** The answer needn't name it. */
function withoutRead(state: Notifications, { data, requestData }: ApiSuccess<{ id: string }>): Notifications {
  const read = data?.id ?? requestData?.id;
  if (read === undefined) return state;
  return {
    ...removeRows(state, (id) => id === read),
    data: withoutRecord(state.data, read),
    acknowledged: including(state.acknowledged ?? [], read),
  };
}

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
