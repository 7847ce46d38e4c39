import { actions } from '../../../actions/actions';
import { handleAction } from '../../../actions/requests/handleAction';
import { catchUp } from './catchUp';
import { handlePushNotification } from './handlePushNotification';
import { notificationReceived } from './notificationReceived';

export function* notificationWorkflows() {
  const { notifications } = actions.app;
  yield* handleAction(notifications.notificationReceived, () => notificationReceived);
  yield* handleAction(notifications.handlePushNotification, () => handlePushNotification);
  yield* handleAction(notifications.catchUp, () => catchUp);
}
