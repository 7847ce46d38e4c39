import {
  addNotificationReceivedListener,
  addNotificationResponseReceivedListener,
  getLastNotificationResponse,
  type Notification,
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
  const { data, title, body } = request.content;
  const isRemote = (request.trigger as { type?: string } | null)?.type === 'push';
  return {
    payload: parse(data?.payload),
    customKeys: parse(data?.customKeys) as Push['customKeys'],
    state,
    kind: !isRemote ? 'local' : title || body ? 'remote' : 'silent',
  };
}

export const pushNotifications: PushNotifications = {
  addListener(name, listener) {
    const tell = (push: Push) => {
      const told = toEvent(device.os, push);
      if (told.name === name) listener(told.event);
    };
    const subscriptions = [
      addNotificationReceivedListener((notification) => tell(read(notification, 'foreground'))),
      addNotificationResponseReceivedListener(({ notification }) => tell(read(notification, 'background'))),
    ];
    return {
      remove() {
        for (const subscription of subscriptions) subscription.remove();
      },
    };
  },

  getLaunchNotification() {
    const response = getLastNotificationResponse();
    if (!response) return null;
    const { event } = toEvent(device.os, read(response.notification, 'background'));
    const { customKeys } = event;
    return {
      ...event,
      state: 'background',
      customKeys: device.os === 'android' && customKeys ? JSON.stringify(customKeys) : customKeys,
    };
  },
};
