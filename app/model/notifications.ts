/** How many in-app notifications are loaded at a time. */
export const NOTIFICATION_PAGE_SIZE = 10;
