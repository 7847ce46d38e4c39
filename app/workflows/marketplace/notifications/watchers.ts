import { actionsSettings } from '../../../actions/actions';
import type { AppAction } from '../../../actions/actionTypes';
import { watchTask } from '../../../actions/requests/watchTask';
import { handlePushNotification } from './handlePushNotification';
import { notificationReceived } from './notificationReceived';

export function* notificationWorkflows() {
  const { notifications } = actionsSettings.app;
  yield* watchTask(notifications.notificationReceived.REQUEST, (action: AppAction<never>) =>
    notificationReceived(action),
  );
  yield* watchTask(notifications.handlePushNotification.REQUEST, (action: AppAction<never>) =>
    handlePushNotification(action),
  );
}
