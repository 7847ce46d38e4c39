import {
  addNotificationReceivedListener,
  addNotificationResponseReceivedListener,
  clearLastNotificationResponse,
  dismissAllNotificationsAsync,
  getLastNotificationResponse,
  type Notification,
  type PushNotificationTrigger,
} from 'expo-notifications';
import { device } from '../device';
import { type Push, toEvent } from './events';
import type { PushNotifications } from './types';

const parse = (value: unknown): unknown => {
  if (typeof value !== 'string') return value;
  try {
    return JSON.parse(value);
  } catch {
    return undefined;
  }
};

function read({ request }: Notification, state: Push['state']): Push {
  const { title, body } = request.content;
  const trigger = request.trigger as Partial<PushNotificationTrigger> | null;
  const isRemote = trigger?.type === 'push';
  // On iOS, the library's `data` holds only the field "body" of a push. The whole push is in the trigger.
  const data = trigger?.payload ?? request.content.data;
  return {
    payload: parse(data?.payload),
    customKeys: parse(data?.customKeys) as Push['customKeys'],
    state,
    kind: !isRemote ? 'local' : title || body ? 'remote' : 'silent',
  };
}

export const pushNotifications: PushNotifications = {
  dismissAll: dismissAllNotificationsAsync,

  addListener(name, listener) {
    const deliver = (push: Push) => {
      const converted = toEvent(device.os, push);
      if (converted.name === name) listener(converted.event);
    };
    const subscriptions = [
      addNotificationReceivedListener((notification) => deliver(read(notification, 'foreground'))),
      addNotificationResponseReceivedListener(({ notification }) => {
        clearLastNotificationResponse();
        deliver(read(notification, 'background'));
      }),
    ];
    return {
      remove() {
        for (const subscription of subscriptions) subscription.remove();
      },
    };
  },

  takeLaunchNotification() {
    // The library keeps the last pressed notification until the process ends, and the app may start again in the same
    // process.
    const response = getLastNotificationResponse();
    if (!response) return null;
    clearLastNotificationResponse();
    const { event } = toEvent(device.os, read(response.notification, 'background'));
    const { customKeys } = event;
    return {
      ...event,
      state: 'background',
      customKeys: device.os === 'android' && customKeys ? JSON.stringify(customKeys) : customKeys,
    };
  },
};
