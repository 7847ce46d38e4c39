import type { Id } from './records/common';
import type { Notification, NotificationBody } from './records/notifications';
import { pad } from './strings';

/** How many in-app notifications are loaded at a time. */
export const NOTIFICATION_PAGE_SIZE = 10;

/** The query for every page of the list of notifications. */
export const NOTIFICATIONS_PAGE_FILTERS = { limit: NOTIFICATION_PAGE_SIZE, order_by: '-send_date' } as const;

/** The `state` of a notification that was pressed in the app's list. */
export const NOTIFICATIONS_SCENE_STATE = 'NotificationsScene';

/** Part of a marketing push. The meaning of the two keys depends on the type. */
export type CustomKeys = { type?: string; key1?: string; key2?: string };

export type PushPayload = {
  type?: string;
  body?: NotificationBody;
  /** The member whose action caused the notification. */
  userId?: Id;
};

/** A push notification as the phone reports it. */
export type Push = {
  payload?: PushPayload | null;
  customKeys?: CustomKeys | null;
  /**
   * "foreground" if the push arrived while the app was open. With any other value, or none, the member has pressed it.
   */
  state?: string;
};

/** A notification that was pushed, has launched the app, or was pressed in the list. Only the last has an `id`. */
export type PushNotificationData = PushPayload &
  Omit<Push, 'payload'> &
  Partial<Omit<Notification, keyof PushPayload>>;

const SUGGESTIONS: ReadonlySet<string | undefined> = new Set([
  'new-sits-today',
  'new-recommendations',
  'recommended-sits',
  'owner-reach-out',
  'todays-top-sits',
  'sit-search-date-range',
  'savedsearch-newresults',
]);

/** Whether the notification only suggests sits or sitters. It isn't news then, because no record of the member has changed. */
export const isSuggestion = (type: string | undefined) => SUGGESTIONS.has(type);

/** Whether the notification says that a member has written a message, and nothing else. */
export const isAboutMessage = (type = '') => /^message(-photo|-video)?$/.test(type);

export const wasNotNotificationPress = (state?: string) => state === 'foreground';

export const wasFromNotificationsScene = (state?: string) => state === NOTIFICATIONS_SCENE_STATE;

const MONTHS = 'january february march april may june july august september october november december'.split(
  ' ',
);

/** Turns "5 March 2021" into "2021-03-05". Any other text gives an invalid date. */
export function convertCustomKeyDateToIso(text: string) {
  const [day, month = '', year] = text.split(' ');
  return `${year}-${pad(MONTHS.indexOf(month.toLowerCase()) + 1)}-${pad(day)}`;
}
