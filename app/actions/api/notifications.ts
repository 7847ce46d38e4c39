import { generateApiActions } from '../generateApiAction';

export const notifications = generateApiActions({
  load: ['NOTIFICATIONS', 'LOAD', 'notifications/', { answerFills: 'notifications' }],
  acknowledgeNotification: [
    'NOTIFICATIONS',
    'ACKNOWLEDGE',
    'notifications/:id:/',
    { verb: 'PUT', forcedData: { isRead: true } },
  ],
});
