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

/** Shows developers the pushes that the phone itself doesn't display. */
function showPayload({ dispatch }: AppStore, kind: string, event: PushEvent) {
  if (!AppConfig.environment.debugOutput) return;
  dispatch(actions.app.showToastMessage({ data: { message: `${kind}: ${JSON.stringify(event)}` } }));
}

function receiveOnIOS(store: AppStore) {
  const subscriptions = [
    pushNotifications.addListener(REMOTE_NOTIFICATION, (event) => handle(store, event)),
    pushNotifications.addListener(LOCAL_NOTIFICATION, (event) => {
      handle(store, event);
      showPayload(store, 'LOCAL', event);
    }),
    pushNotifications.addListener(REMOTE_SILENTNOTIFICATION, (event) => {
      handle(store, event);
      showPayload(store, 'SILENT', event);
    }),
  ];
  return () => {
    for (const subscription of subscriptions) subscription.remove();
  };
}

const androidListeners = [
  { configKey: 'androidNotificationClickedListener', name: CLICKED, state: 'background' },
  { configKey: 'androidNotificationReceivedListener', name: RECEIVED, state: 'foreground' },
] as const;

/** The subscriptions are stored for the whole process, because Android may mount the app again without unmounting it first. */
function receiveOnAndroid(store: AppStore) {
  for (const { configKey, name, state } of androidListeners) {
    AppConfig[configKey] ??= pushNotifications.addListener(name, ({ payload, customKeys }) =>
      handle(store, {
        payload: payload === undefined ? undefined : parseNotificationPart(payload, 'payload'),
        state,
        customKeys,
      }),
    );
  }
  return () => {
    for (const { configKey } of androidListeners) {
      AppConfig[configKey]?.remove();
      AppConfig[configKey] = undefined;
    }
  };
}

export const receivePushes = AppConfig.isIOS ? receiveOnIOS : receiveOnAndroid;
