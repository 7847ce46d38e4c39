/** The names of push events: the first three on iOS, the others on Android. */
export const pushEvents = {
  REMOTE_NOTIFICATION: 'REMOTE_NOTIFICATION',
  LOCAL_NOTIFICATION: 'LOCAL_NOTIFICATION',
  REMOTE_SILENTNOTIFICATION: 'REMOTE_SILENTNOTIFICATION',
  CLICKED: 'NotificationClicked',
  RECEIVED: 'NotificationReceived',
} as const;

export type PushEventName = (typeof pushEvents)[keyof typeof pushEvents];

export type PushEvent = {
  /** An object on iOS, JSON text on Android. */
  payload?: unknown;
  /** The fields of a marketing push. */
  customKeys?: Record<string, unknown>;
  /** "foreground": the push arrived while the app was open. "background": the member pressed it. */
  state?: string;
};

export type PushNotifications = {
  addListener(name: PushEventName, listener: (event: PushEvent) => void): { remove(): void };
  /**
   * Returns the notification that started the app, and null from the second call on. On Android, `customKeys` is JSON text
   * too.
   */
  takeLaunchNotification(): (Omit<PushEvent, 'customKeys'> & { customKeys?: unknown }) | null;
  /** Removes all notifications that the phone still shows. */
  dismissAll(): Promise<void>;
};
