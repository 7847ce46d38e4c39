import type { Marketplace } from '../marketplace/marketplace';
import type { ArchivedConversation, Member, Message, Side } from '../marketplace/records';
import { userOf } from './account';

export const sideOf = (member: Member, message: { ownerId: string }): Side =>
  message.ownerId === member.id ? 'owner' : 'sitter';

const isArchived = (marketplace: Marketplace, message: Message, by: Side): boolean =>
  marketplace.archived.some(
    (entry: ArchivedConversation) =>
      entry.ownerId === message.ownerId && entry.sitterId === message.sitterId && entry.by === by,
  );

/** A message as this member sees it. */
export const messageOf = (marketplace: Marketplace, member: Member, message: Message) => {
  const { id, ownerId, sitterId, sentBy, type, subType, body, photo, video, sendDate, isRead } = message;
  const side = sideOf(member, message);
  return {
    id,
    sentBy: sentBy === side ? 'me' : 'contact',
    senderId: sentBy === 'owner' ? ownerId : sitterId,
    recipientId: sentBy === 'owner' ? sitterId : ownerId,
    ownerId,
    sitterId,
    profileId: message.profileId,
    listingId: message.listingId,
    type,
    subType,
    body,
    photo,
    video,
    sendDate,
    isRead,
    isArchived: isArchived(marketplace, message, side),
    hasOwnerArchived: isArchived(marketplace, message, 'owner'),
    hasSitterArchived: isArchived(marketplace, message, 'sitter'),
    hasOwnerRemoved: false,
    hasSitterRemoved: false,
  };
};

/** An entry of the inbox or the archive: the latest message of a conversation, with the contact. */
export const conversationOf = (marketplace: Marketplace, member: Member, message: Message) => {
  const side = sideOf(member, message);
  const contactId = side === 'owner' ? message.sitterId : message.ownerId;
  return {
    ...messageOf(marketplace, member, message),
    membershipType: side,
    contactId,
    contact: userOf(marketplace, marketplace.members.get(contactId)),
  };
};

export const lastMessageOf = (
  marketplace: Marketplace,
  member: Member,
  { ownerId, sitterId }: { ownerId: string; sitterId: string },
) => {
  const messages = marketplace.messagesBetween(ownerId, sitterId);
  const side = sideOf(member, { ownerId });
  // Members can answer without opening the conversation, for example when an owner declines many applicants at once. So
  // messages before the member's own last one don't count as new, even if they are unread.
  const answered = messages.findIndex(({ sentBy }) => sentBy === side);
  const unanswered = answered < 0 ? messages : messages.slice(0, answered);
  return {
    lastMessage: messages[0] && messageOf(marketplace, member, messages[0]),
    newMessagesCount: unanswered.filter(({ isRead }) => !isRead).length,
  };
};
