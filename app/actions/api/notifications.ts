import type { Notification } from '../../model/records/notifications';
import type { Trace } from '../actionTypes';
import { generateApiActions } from '../generateApiAction';
import { shownIn } from '../traces';

/** The list holds those alone that are not read. */
const cleared: Trace = shownIn<{ results: readonly Notification[] }>(
  () => notifications.actions.load({ filters: { limit: 100 } }),
  (list, sent) => !list?.results.some(({ id, isRead }) => id === sent.id && !isRead) && { id: sent.id },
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
