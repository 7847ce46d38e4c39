import type { Side } from './common';
import type { ApplicationReference } from './messages';

/** Which fields a notification has depends on its type. */
export interface NotificationBody {
  message?: string;
  sentBy?: Side;
  ownerId?: string;
  ownerName?: string;
  sitterId?: string;
  sitterName?: string;
  profileId?: string;
  listingId?: string;
  /** The name of the place. */
  listingLocation?: string;
  assignmentId?: string;
  application?: ApplicationReference;
  applications?: (ApplicationReference | null)[];
  startDate?: string;
  endDate?: string;
  /**
   * For notifications about searches: a recommendation group, the dates, or a saved search and the number of
   * its new results.
   */
  type?: string;
  dateFrom?: string;
  dateTo?: string;
  id?: string;
  count?: number;
}

/** An entry of the member's list of notifications, as the server sends it. */
export interface Notification {
  id: string;
  type?: string;
  subType?: string;
  body?: NotificationBody;
  sendDate?: string;
  isRead?: boolean;
  userId?: string;
  ttl?: unknown;
}
