import { settings } from '../../actions/actions';
import type { ApiSuccess } from '../../actions/actionTypes';
import { getNotification } from '../../model/normalisers/notifications';
import type { Id } from '../../model/records/common';
import type { Notification } from '../../model/records/notifications';
import {
  basePaginatedInitialState,
  type ListReply,
  loadedDataReducer,
  type Records,
  withItem,
  withoutRecord,
} from '../helpers';
import { mergePage, type PagedList, pageOf, removeRows } from '../pagedList';
import { createSlice } from '../slice';

interface Notifications extends PagedList {
  data: Records<Notification>;
  /**
   * The notifications that the member has opened or cleared. A load that was in flight meanwhile may still contain them, so
   * they are filtered out.
   */
  acknowledged?: readonly Id[];
}

export const initialState: Notifications = basePaginatedInitialState;

/** Removes a notification that the member has dealt with. Its id is taken from the request if the reply lacks it. */
function withoutRead(state: Notifications, { data, requestData }: ApiSuccess<{ id: string }>): Notifications {
  const readId = data?.id ?? requestData?.id;
  if (readId === undefined) return state;
  return {
    ...removeRows(state, (id) => id === readId),
    data: withoutRecord(state.data, readId),
    acknowledged: withItem(state.acknowledged ?? [], readId),
  };
}

/** The member's list of notifications. A new first page may remove some of them, but their records stay in `data`. */
export const notifications = createSlice(initialState, {
  [settings.notifications.load.SUCCESS]: (state, action: ApiSuccess<ListReply<Notification>>) => {
    const isNotAcknowledged = (id: Id) => !state.acknowledged?.includes(id);
    const results = (action.data?.results ?? [])
      .map(getNotification)
      .filter(({ id }) => isNotAcknowledged(id));
    const page = pageOf(action);
    return mergePage(loadedDataReducer(state, { data: { results } }), {
      ...page,
      ids: page.ids.filter(isNotAcknowledged),
    });
  },
  [settings.notifications.acknowledgeNotification.SUCCESS]: withoutRead,
  [settings.notifications.clearNotification.SUCCESS]: withoutRead,
});
