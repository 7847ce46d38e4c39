import { device } from '../device';
import { browserChannel } from './browserChannel';
import { type Push, toEvent } from './events';
import type { PushEvent, PushEventName, PushNotifications } from './types';

const listeners = new Set<{ name: PushEventName; listener: (event: PushEvent) => void }>();
let stop: (() => void) | undefined;

function deliver(push: Partial<Push>): void {
  const { name, event } = toEvent(device.os, { state: 'background', kind: 'remote', ...push });
  for (const entry of listeners) if (entry.name === name) entry.listener(event);
}

export const pushNotifications: PushNotifications = {
  addListener(name, listener) {
    const entry = { name, listener };
    listeners.add(entry);
    stop ??= browserChannel.open(deliver);
    return {
      remove() {
        listeners.delete(entry);
        if (listeners.size > 0) return;
        stop?.();
        stop = undefined;
      },
    };
  },

  /** Only a URL can start a page, never a notification. */
  takeLaunchNotification: () => null,

  /** In a browser the app shows no notifications. */
  dismissAll: async () => undefined,
};
