import { actions } from '../../../actions/actions';
import { serve } from '../../../actions/requests/serve';
import { catchUp } from './catchUp';
import { handlePushNotification } from './handlePushNotification';
import { notificationReceived } from './notificationReceived';

export function* notificationWorkflows() {
  const { notifications } = actions.app;
  yield* serve(notifications.notificationReceived, () => notificationReceived);
  yield* serve(notifications.handlePushNotification, () => handlePushNotification);
  yield* serve(notifications.catchUp, () => catchUp);
}
