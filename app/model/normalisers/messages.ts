import type { ContactFields } from '../records/members';
import type { ConversationEntry, Message, ServerConversationEntry } from '../records/messages';
import type { ServerListing, ServerProfile } from '../records/payloads';
import { getListingFields } from './assignments';
import { getContact, getSitter } from './members';
import { type AllFields, normaliser } from './normaliser';

/**
 * The messages of a conversation are stored unchanged.
 * @public
 */
export const parseMessage = (message: Message) => message;

/** An entry of the inbox or of the archive. */
export const getArchiveMessage = normaliser(
  (entry: ServerConversationEntry): AllFields<ConversationEntry, keyof ContactFields> => ({
    membershipType: entry.membershipType,
    body: entry.body,
    archived: entry.archived,
    profileId: entry.profileId,
    senderId: entry.senderId,
    listingId: entry.listingId,
    contactId: entry.contactId,
    sentBy: entry.sentBy,
    isRead: entry.isRead,
    hasOwnerRemoved: entry.hasOwnerRemoved,
    hasSitterRemoved: entry.hasSitterRemoved,
    recipientId: entry.recipientId,
    // The flag of a side counts even if it is null. `isArchived` is only for entries without such flags.
    hasSitterArchived: 'hasSitterArchived' in entry ? entry.hasSitterArchived : entry.isArchived,
    sendDate: entry.sendDate,
    hasOwnerArchived: 'hasOwnerArchived' in entry ? entry.hasOwnerArchived : entry.isArchived,
    type: entry.type,
    id: entry.id,
    subType: entry.subType,
    ...getContact(entry.contact),
  }),
);

interface ServerConversation {
  id: string;
  profile?: ServerProfile & { name?: string };
  listing?: ServerListing;
  lastMessage?: Message;
  newMessagesCount?: number;
}

/** The header of a conversation: the members, and the home that it is about. */
export const getMessage = normaliser(({ id, profile, listing, ...latest }: ServerConversation) => ({
  id,
  profile,
  listing,
  lastMessage: latest.lastMessage,
  newMessagesCount: latest.newMessagesCount,
  ...(profile && {
    profileId: profile.id,
    profileLocation: profile.location,
    profileName: profile.name,
    profileVerificationLevel: profile.verificationLevel,
    ...getSitter(profile.user),
  }),
  ...getListingFields(listing),
}));
