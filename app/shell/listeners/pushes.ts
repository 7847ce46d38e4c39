import { actions } from '../../actions/actions';
import { AppConfig } from '../../config/AppConfig';
import type { Push } from '../../model/notifications';
import { pushNotifications } from '../../platform/pushNotifications';
import { type PushEvent, pushEvents } from '../../platform/pushNotifications/types';
import type { AppStore } from '../configureStore';
import { parseNotificationPart } from '../launchOptions';

const { REMOTE_NOTIFICATION, LOCAL_NOTIFICATION, REMOTE_SILENTNOTIFICATION, CLICKED, RECEIVED } = pushEvents;

const handle = ({ dispatch }: AppStore, data: PushEvent) =>
  dispatch(actions.app.notifications.handlePushNotification({ data: data as Push }));

/** Developers see the pushes that show nothing by themselves. */
function showWhole({ dispatch }: AppStore, kind: string, event: PushEvent) {
  if (!AppConfig.environment.debugOutput) return;
  dispatch(actions.app.showToastMessage({ data: { message: `${kind}: ${JSON.stringify(event)}` } }));
}

function receiveOnIOS(store: AppStore) {
  const subscriptions = [
    pushNotifications.addListener(REMOTE_NOTIFICATION, (event) => handle(store, event)),
    pushNotifications.addListener(LOCAL_NOTIFICATION, (event) => {
      handle(store, event);
      showWhole(store, 'LOCAL', event);
    }),
    pushNotifications.addListener(REMOTE_SILENTNOTIFICATION, (event) => {
      handle(store, event);
      showWhole(store, 'SILENT', event);
    }),
  ];
  return () => {
    for (const subscription of subscriptions) subscription.remove();
  };
}

const androidListeners = [
  { member: 'androidNotificationClickedListener', name: CLICKED, state: 'background' },
  { member: 'androidNotificationReceivedListener', name: RECEIVED, state: 'foreground' },
] as const;

/** The subscriptions belong to the process: Android may draw the app anew without having taken it down. */
function receiveOnAndroid(store: AppStore) {
  for (const { member, name, state } of androidListeners) {
    AppConfig[member] ??= pushNotifications.addListener(name, ({ payload, customKeys }) =>
      handle(store, {
        payload: payload === undefined ? undefined : parseNotificationPart(payload, 'payload'),
        state,
        customKeys,
      }),
    );
  }
  return () => {
    for (const { member } of androidListeners) {
      AppConfig[member]?.remove();
      AppConfig[member] = undefined;
    }
  };
}

export const receivePushes = AppConfig.isIOS ? receiveOnIOS : receiveOnAndroid;
