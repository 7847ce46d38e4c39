import { REHYDRATE } from 'redux-persist';
import { call, put, select, take } from 'typed-redux-saga';
import { actions, settings } from '../../actions/actions';
import type { ApiDone, AppAction } from '../../actions/actionTypes';
import { isSuccess, request } from '../../actions/requests/request';
import { withTimeout } from '../../actions/requests/withTimeout';
import { AVAILABLE_FLOWS } from '../../model/navigation/flows';
import { getActiveFlowRoot, isInMemberFlow } from '../../model/navigation/navigationState';
import type { Push } from '../../model/notifications';
import { networkState } from '../../platform/networkState';
import { selectors } from '../../selectors/selectors';
import { acknowledgeNotification } from '../app/startFlow';
import { readOlderSession } from './olderSession';

const UNDER_MAINTENANCE = 503;

/** Opens the maintenance page, even if the reply comes late and the member is already using the app. */
export function* openMaintenance({ statusCode }: ApiDone) {
  if (statusCode !== UNDER_MAINTENANCE) return;
  yield* put(actions.app.startFlow({ flow: AVAILABLE_FLOWS.MAINTENANCE_MODE }));
}

/**
 * The first task of every start. Checks whether the marketplace is under maintenance, then starts the validation of the
 * stored session.
 */
export function* init(action: AppAction<Push>) {
  while (!(yield* select(selectors.app.getInitialized))) yield* take(REHYDRATE);
  const handlePush = actions.app.notifications.handlePushNotification({ data: action.data });
  // Android may create the root component again while the store is in use, for example after a press on a notification.
  // Then nothing has to start again, and only the notification is handled.
  if (isInMemberFlow(yield* select(selectors.app.getNavigation))) {
    yield* acknowledgeNotification();
    yield* put(handlePush);
    return;
  }
  // Read the older session before requesting the version. That request may take so long that the store writes its first
  // records meanwhile, and then the older session is ignored.
  const olderSession = yield* call(readOlderSession);

  const { flowSceneName } = getActiveFlowRoot(yield* select(selectors.app.getNavigation));
  // The maintenance page repeats this task at each return to the app. Without `forceReload`, a return would send nothing while
  // an earlier request is in flight, and the page would stay if that request gets no reply.
  const version = yield* withTimeout(() =>
    request(actions.api.version.getVersionInformation({ forceReload: true })),
  );
  if (version?.statusCode === UNDER_MAINTENANCE) return;
  // On the maintenance page, only a successful reply shows that the maintenance has ended. At a normal start no reply is needed,
  // because the app also opens offline.
  if (flowSceneName === AVAILABLE_FLOWS.MAINTENANCE_MODE && !isSuccess(version ?? null)) return;

  if (olderSession) yield* put({ type: settings.session.validate.SUCCESS, data: olderSession });

  const { type } = yield* call(networkState.fetch);
  if (type === 'none') {
    yield* put(actions.app.offlineValidateSession({ init: true }));
  } else {
    yield* put(actions.app.validateSession({ suppressError: true, init: true }));
    yield* put(handlePush);
  }
}
