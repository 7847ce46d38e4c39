import { put, select } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import type { AppAction } from '../../../actions/actionTypes';
import { AppConfig } from '../../../config/AppConfig';
import { AVAILABLE_FLOWS } from '../../../model/navigation/flows';
import { getActiveFlowRoot } from '../../../model/navigation/navigationState';
import { type Push, wasNotNotificationPress } from '../../../model/notifications';
import { selectors } from '../../../selectors/selectors';
import { isUserAuthenticated } from '../../session/isUserAuthenticated';

function* isStartingUp() {
  const { flowSceneName } = getActiveFlowRoot(yield* select(selectors.app.getNavigation));
  return flowSceneName === AVAILABLE_FLOWS.INITIALIZING;
}

/** A push for nobody is dropped. */
export function* handlePushNotification({ data: { payload, customKeys, state } }: AppAction<Push>) {
  if (!state || !(yield* isUserAuthenticated())) return;

  // No scene can open yet: `startFlow` hands it over, as one that launched the app.
  if (!wasNotNotificationPress(state) && (yield* isStartingUp())) {
    AppConfig.launchOptions = { ...AppConfig.launchOptions, payload, customKeys, state };
    return;
  }

  const { type, body, userId } = payload ?? {};
  yield* put(
    actions.app.notifications.notificationReceived({ data: { state, body, type, userId, customKeys } }),
  );
}
