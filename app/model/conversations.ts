import type { Id, Side } from './records/common';
import type { Message } from './records/messages';

/** The query of every page of the inbox and of the archive. */
export const CONVERSATIONS_PAGE_FILTERS = { limit: 12, group_by_membership: 1 } as const;

/** A conversation as the params of its scene name it. `contactType` is the other member's side. */
export type Conversation = {
  contactType: Side;
  ownerId: Id;
  sitterId: Id;
  profileId?: Id;
  listingId?: Id;
};

/** The side on which the signed-in member writes, and who writes to whom. */
export const partiesOf = ({ contactType, ownerId, sitterId }: Conversation) =>
  contactType === 'owner'
    ? ({ side: 'sitter', contactId: String(ownerId), senderId: String(sitterId) } as const)
    : ({ side: 'owner', contactId: String(sitterId), senderId: String(ownerId) } as const);

export function draftKey(conversation: Conversation) {
  const { senderId, side, contactId } = partiesOf(conversation);
  return `${senderId} ${side} ${contactId}`;
}

export const writerOfDraft = (key: string) => key.split(' ')[0];

/** The other member wrote it, and the signed-in one hasn't read it yet. */
export const isUnreadMessage = (message: Pick<Message, 'sentBy' | 'isRead'> | null | undefined) =>
  message?.sentBy === 'contact' && !message.isRead;

export type OutgoingText = Conversation & { body: string };

/** A photo that is uploaded already; `tmpId` is the local message that stands for it. */
export type OutgoingPhoto = Conversation & { photoId: Id; tmpId: string };

export type OutgoingMessage = OutgoingText | OutgoingPhoto;

/** A text that wasn't sent, and waits for its message box. */
export type ReturnedText = OutgoingText & { isReturned: true };

export const isText = (message: OutgoingMessage): message is OutgoingText => 'body' in message;
export const isReturned = (message: OutgoingMessage): message is ReturnedText => 'isReturned' in message;
