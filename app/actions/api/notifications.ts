import { LONGEST_PAGE } from '../../model/lists';
import { NOTIFICATIONS_PAGE_FILTERS } from '../../model/notifications';
import type { Notification } from '../../model/records/notifications';
import type { Trace } from '../actionTypes';
import { generateApiActions } from '../generateApiAction';
import { goneFrom } from '../traces';

/** The list holds those alone that are not read. */
const cleared: Trace = goneFrom<Notification>(
  () => notifications.actions.load({ filters: { ...NOTIFICATIONS_PAGE_FILTERS, limit: LONGEST_PAGE } }),
  ({ id, isRead }, sent) => id === sent.id && !isRead,
);

export const notifications = generateApiActions({
  load: ['NOTIFICATIONS', 'LOAD', 'notifications/', { answerFills: 'notifications', keepsPages: true }],
  acknowledgeNotification: [
    'NOTIFICATIONS',
    'ACKNOWLEDGE',
    'notifications/:id:/',
    { verb: 'PUT', forcedData: { isRead: true }, silent: 'Opening a notification marks it as read.' },
  ],
  clearNotification: [
    'NOTIFICATIONS',
    'CLEAR',
    'notifications/:id:/',
    { verb: 'PUT', forcedData: { isRead: true }, shownBy: cleared },
  ],
});
