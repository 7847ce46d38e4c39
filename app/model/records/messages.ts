import type { DateRange, Id, Media, Side } from './common';
import type { ContactFields, User } from './members';

/** The application or invitation that an event is about, with the dates of its sit. */
export interface ApplicationReference extends DateRange {
  id?: string;
  assignmentId?: string;
  listingId?: string;
  /** The dates before a change. Only in "assignment-datechange". */
  oldDates?: DateRange;
}

export interface EventBody {
  /** The text that the sender wrote. A date change has none. */
  message?: string;
  /** An entry for each sit. Only in "assignment-application" and "assignment-invitation". */
  applications?: (ApplicationReference | null)[];
  application?: ApplicationReference;
}

interface BaseMessage {
  id: string;
  /** A text if a member wrote the message, a record for an event. */
  body?: string | EventBody;
  /** The server may add new types. A message whose type the app doesn't know is still a message. */
  type?: string;
  subType?: 'text' | 'json' | 'url';
  sendDate?: string;
  sentBy?: 'me' | 'contact';
  isRead?: boolean;
  senderId?: string;
  recipientId?: string;
  profileId?: string;
  listingId?: string;
  hasOwnerArchived?: boolean;
  hasOwnerRemoved?: boolean;
  hasSitterArchived?: boolean;
  hasSitterRemoved?: boolean;
}

/** A message of a conversation. */
export interface Message extends BaseMessage {
  isArchived?: boolean;
  photo?: Media;
  video?: Media;
  /** True while this phone sends the message's photo. */
  uploading?: boolean;
  /**
   * The id of the local message that showed this photo until the server had it. It remains the key of the row in the
   * thread, which therefore isn't mounted again.
   */
  localId?: Id;
}

/** An entry of the inbox or the archive: the latest message exchanged with one contact. */
export interface ConversationEntry extends BaseMessage, ContactFields {
  /** The side on which the signed-in member takes part. Elsewhere a `membershipType` is a kind of membership. */
  membershipType?: Side;
  archived?: boolean;
}

/** A conversation entry as the server sends it, with the contact as a record. */
export interface ServerConversationEntry extends BaseMessage {
  membershipType?: Side;
  archived?: boolean;
  isArchived?: boolean;
  contactId?: string;
  contact?: User;
}
