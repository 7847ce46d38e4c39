import type { Push, PushNotificationData } from '../../model/notifications';
import { generateAppActions, withData } from '../generateAppAction';

export const notifications = generateAppActions({
  /** For a pressed row of the list: `{ ...notification, state: NOTIFICATIONS_SCENE_STATE }`. */
  notificationReceived: ['NOTIFICATION', 'RECEIVED', withData<PushNotificationData>()],
  /** Loads what pushes have told while the app was away. */
  catchUp: ['NOTIFICATION', 'CATCH_UP'],
  handlePushNotification: ['NOTIFICATION', 'HANDLE_PUSH_NOTIFICATIONS', withData<Push>()],
});
