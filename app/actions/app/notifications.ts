import type { Push, PushNotificationData } from '../../model/notifications';
import { generateAppActions, withData } from '../generateAppAction';

export const notifications = generateAppActions({
  /** A pressed row of the list of notifications sends `{ ...notification, state: NOTIFICATIONS_SCENE_STATE }`. */
  notificationReceived: ['NOTIFICATION', 'RECEIVED', withData<PushNotificationData>()],
  /** Loads what the app has missed because it only receives pushes while it is open. */
  catchUp: ['NOTIFICATION', 'CATCH_UP'],
  handlePushNotification: ['NOTIFICATION', 'HANDLE_PUSH_NOTIFICATIONS', withData<Push>()],
});
