import type { Notification } from '../records/notifications';

/** Notifications are kept as they come; the list reads of each what its type has. */
export const getNotification = (notification: Notification) => notification;
