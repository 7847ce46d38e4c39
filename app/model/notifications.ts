import type { Id } from './records/common';
import type { Notification, NotificationBody } from './records/notifications';
import { pad } from './strings';

/** How many in-app notifications are loaded at a time. */
export const NOTIFICATION_PAGE_SIZE = 10;

/** The query of every page of the list. */
export const NOTIFICATIONS_PAGE_FILTERS = { limit: NOTIFICATION_PAGE_SIZE, order_by: '-send_date' } as const;

/** The state of a notification whose row was pressed in the list. */
export const NOTIFICATIONS_SCENE_STATE = 'NotificationsScene';

/** Of a marketing push. What its two keys mean depends on the type. */
export type CustomKeys = { type?: string; key1?: string; key2?: string };

export type PushPayload = {
  type?: string;
  body?: NotificationBody;
  /** The member whose act caused it. */
  userId?: Id;
};

/** A push as the phone hands it over. */
export type Push = {
  payload?: PushPayload | null;
  customKeys?: CustomKeys | null;
  /** "foreground": it arrived while the app was open. Any other, or none: the member pressed it. */
  state?: string;
};

/** A notification, whether it was pushed, launched the app or is a row of the list, which alone has an `id`. */
export type PushNotificationData = PushPayload &
  Omit<Push, 'payload'> &
  Partial<Omit<Notification, keyof PushPayload>>;

export const wasNotNotificationPress = (state?: string) => state === 'foreground';

export const wasFromNotificationsScene = (state?: string) => state === NOTIFICATIONS_SCENE_STATE;

const MONTHS = 'january february march april may june july august september october november december'.split(
  ' ',
);

/** "5 March 2021" gives "2021-03-05". What is no such date gives a text that is no day. */
export function convertCustomKeyDateToIso(text: string) {
  const [day, month = '', year] = text.split(' ');
  return `${year}-${pad(MONTHS.indexOf(month.toLowerCase()) + 1)}-${pad(day)}`;
}
