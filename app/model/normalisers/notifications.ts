import type { Notification } from '../records/notifications';

/** Notifications are stored unchanged. Which fields the list reads depends on the type. */
export const getNotification = (notification: Notification) => notification;
