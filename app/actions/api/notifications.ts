import { generateApiActions } from '../generateApiAction';

export const notifications = generateApiActions({
  load: ['NOTIFICATIONS', 'LOAD', 'notifications/'],
  acknowledgeNotification: [
    'NOTIFICATIONS',
    'ACKNOWLEDGE',
    'notifications/:id:/',
    { verb: 'PUT', forcedData: { isRead: true } },
  ],
});
