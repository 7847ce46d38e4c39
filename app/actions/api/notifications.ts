import { MAX_PAGE_SIZE } from '../../model/lists';
import { NOTIFICATIONS_PAGE_FILTERS } from '../../model/notifications';
import type { Notification } from '../../model/records/notifications';
import type { DeliveryCheck } from '../actionTypes';
import { checkRemoval } from '../deliveryChecks';
import { generateApiActions } from '../generateApiAction';

/** A cleared notification has left the list, or is marked as read there. */
const clearedCheck: DeliveryCheck = checkRemoval<Notification>(
  () => notifications.actions.load({ filters: { ...NOTIFICATIONS_PAGE_FILTERS, limit: MAX_PAGE_SIZE } }),
  ({ id, isRead }, sent) => id === sent.id && !isRead,
);

export const notifications = generateApiActions({
  load: ['NOTIFICATIONS', 'LOAD', 'notifications/', { fillsList: 'notifications', keepsPages: true }],
  acknowledgeNotification: [
    'NOTIFICATIONS',
    'ACKNOWLEDGE',
    'notifications/:id:/',
    { verb: 'PUT', forcedData: { isRead: true }, silentBecause: 'Opening a notification marks it as read.' },
  ],
  clearNotification: [
    'NOTIFICATIONS',
    'CLEAR',
    'notifications/:id:/',
    { verb: 'PUT', forcedData: { isRead: true }, deliveryCheck: clearedCheck },
  ],
});
