import type { Side } from './common';
import type { ApplicationReference } from './messages';

/** What a notification carries depends on its type. */
export interface NotificationBody {
  message?: string;
  sentBy?: Side;
  ownerId?: string;
  ownerName?: string;
  sitterId?: string;
  sitterName?: string;
  profileId?: string;
  listingId?: string;
  /** The place as a text. */
  listingLocation?: string;
  assignmentId?: string;
  application?: ApplicationReference;
  applications?: ApplicationReference[];
  startDate?: string;
  endDate?: string;
  /** Of searches: a recommendation group, the dates, a saved search and its new results. */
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
