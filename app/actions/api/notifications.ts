import { generateApiActions } from '../generateApiAction';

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
    { verb: 'PUT', forcedData: { isRead: true } },
  ],
});
