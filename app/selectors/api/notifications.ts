import { lookUp } from '../../model/lookUp';
import type { Notification } from '../../model/records/notifications';
import type { RootState } from '../../store/types';
import { noFields } from '../empty';
import { createSelector } from '../memoised';

const noNotification: Partial<Notification> = noFields;

/** One item for each id in the list: an empty object if the record is missing. */
export const getNotifications = createSelector(
  [(state) => state.api.notifications.results, (state) => state.api.notifications.data],
  (ids, notifications) => ids.map((id) => lookUp(notifications, id) ?? noNotification),
);
export const getHasMoreNotifications = (state: RootState) => state.api.notifications.hasMore;
/** @public */
export const getNotificationsCount = (state: RootState) => state.api.notifications.count;
