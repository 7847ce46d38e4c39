import { generateAppActions } from '../generateAppAction';

export const notifications = generateAppActions({
  notificationReceived: ['NOTIFICATION', 'RECEIVED'],
  handlePushNotification: ['NOTIFICATION', 'HANDLE_PUSH_NOTIFICATIONS'],
});
