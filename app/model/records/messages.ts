import type { DateRange, Id, Media, Side } from './common';
import type { ContactFields, User } from './members';

/** The first three are written by members; the others tell what happened to an application or a sit. */
type KnownMessageType =
  | 'message'
  | 'message-photo'
  | 'message-video'
  | 'assignment-application'
  | 'assignment-datechange'
  | 'datechange-declined'
  | 'datechange-accepted'
  | 'assignment-datedeleted'
  | 'assignment-deleted'
  | 'assignment-invitation'
  | 'assignment-confirmed'
  | 'assignment-unconfirmed'
  | 'assignment-declined'
  | 'invitation-declined'
  | 'invitation-cancelled'
  | 'invitation-acknowledged'
  | 'application-declined'
  | 'application-confirmed'
  | 'application-cancelled'
  | 'welcomeguide-requested'
  | 'welcomeguide-received'
  | 'reminders-added'
  | 'feedback-response'
  | 'feedback-received'
  | 'feedbackrequest-received'
  | 'review-received'
  | 'review-response'
  | 'reviewrequest-received'
  | 'sitconfirmation-confirmed'
  | 'sitconfirmation-declined'
  | 'assignment-finished'
  | 'favourite-newdates'
  | 'recommended-sits'
  | 'recommended-travelinspiration'
  | 'recommended-petinspiration'
  | 'system-appupdate'
  | 'system-tncupdate';

/** The server adds types without asking: one that is not named here is still a message. */
export type MessageType = KnownMessageType | (string & Record<never, never>);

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
  type?: MessageType;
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
  /** The side on which the signed-in member takes part. */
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
