/** The events of the app's own native part: the first three on iOS, the others on Android. */
export const pushEvents = {
  REMOTE_NOTIFICATION: 'REMOTE_NOTIFICATION',
  LOCAL_NOTIFICATION: 'LOCAL_NOTIFICATION',
  REMOTE_SILENTNOTIFICATION: 'REMOTE_SILENTNOTIFICATION',
  CLICKED: 'NotificationClicked',
  RECEIVED: 'NotificationReceived',
} as const;

export type PushEventName = (typeof pushEvents)[keyof typeof pushEvents];

export type PushEvent = {
  /** A record on iOS, its JSON text on Android. */
  payload?: unknown;
  /** The keys of a marketing push. */
  customKeys?: Record<string, unknown>;
  /** "foreground": it arrived while the app was open. "background": the member pressed it. */
  state?: string;
};

export type PushNotifications = {
  addListener(name: PushEventName, listener: (event: PushEvent) => void): { remove(): void };
  /** The notification that started the app, told once. On Android `customKeys` is JSON text as well. */
  takeLaunchNotification(): (Omit<PushEvent, 'customKeys'> & { customKeys?: unknown }) | null;
  /** Takes back what the phone still shows of former pushes. */
  dismissAll(): Promise<void>;
};
