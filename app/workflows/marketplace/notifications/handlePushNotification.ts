import { put, select } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import type { AppAction } from '../../../actions/actionTypes';
import { AppConfig } from '../../../config/AppConfig';
import { type Push, wasNotNotificationPress } from '../../../model/notifications';
import { selectors } from '../../../selectors/selectors';
import { isUserAuthenticated } from '../../session/isUserAuthenticated';

/** Hands a push to `notificationReceived`. Ignores it while nobody is signed in. */
export function* handlePushNotification({ data: { payload, customKeys, state } }: AppAction<Push>) {
  if (!state || !(yield* isUserAuthenticated())) return;

  // No scene can open during the start. So the pressed notification is stored like one that launched the app, and
  // `startFlow` handles it later.
  if (!wasNotNotificationPress(state) && (yield* select(selectors.app.isStarting))) {
    AppConfig.launchOptions = { ...AppConfig.launchOptions, payload, customKeys, state };
    return;
  }

  const { type, body, userId } = payload ?? {};
  yield* put(
    actions.app.notifications.notificationReceived({ data: { state, body, type, userId, customKeys } }),
  );
}
