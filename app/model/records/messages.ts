import type { DateRange, Id, Media, Side } from './common';
import type { ContactFields, User } from './members';

/** The application or invitation that an event is about, with the dates of its sit. */
export interface ApplicationReference extends DateRange {
  id?: string;
  assignmentId?: string;
  listingId?: string;
  /** The dates before a change: "assignment-datechange" only. */
  oldDates?: DateRange;
}

export interface EventBody {
  /** What the sender wrote; a date change has none. */
  message?: string;
  /** One for each sit: "assignment-application" and "assignment-invitation" only. */
  applications?: ApplicationReference[];
  application?: ApplicationReference;
}

interface BaseMessage {
  id: string;
  /** A text for what members write, a record for events. */
  body?: string | EventBody;
  /** The server adds types without asking: one that nothing here names is still a message. */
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

/** One message of a conversation. */
export interface Message extends BaseMessage {
  isArchived?: boolean;
  photo?: Media;
  video?: Media;
  /** True while this phone sends the message's photo. */
  uploading?: boolean;
  /** The id that stood for a photo of this phone until the server had it: its row in the thread stays the same. */
  localId?: Id;
}

/** An entry of the inbox or the archive: the latest message exchanged with one contact. */
export interface ConversationEntry extends BaseMessage, ContactFields {
  /** The side on which the signed-in member takes part. Everywhere else the name stands for a kind of membership. */
  membershipType?: Side;
  archived?: boolean;
}

/** As the server sends it, with the contact embedded. */
export interface ServerConversationEntry extends BaseMessage {
  membershipType?: Side;
  archived?: boolean;
  isArchived?: boolean;
  contactId?: string;
  contact?: User;
}
