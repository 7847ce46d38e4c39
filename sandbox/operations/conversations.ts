/*
 * Answers a signed-in member's requests about conversations, the inbox and notifications. A
 * conversation has no record of its own: it is the messages between one owner and one sitter, so a
 * request from either side is first turned into that pair of ids. The same set of operations is
 * built once per side, and the side decides which messages count as the contact's and whose
 * archive entries apply. Reading a conversation, archiving and reading a notification change the
 * shared marketplace state in place, and the inbox is worked out anew from it on each request.
 */
import { writeMessage } from '../marketplace/conversations';
import { type Marketplace, newestFirst } from '../marketplace/marketplace';
import type { Member, Message, Side } from '../marketplace/records';
import { invalid, notFound } from '../server/errorReply';
import { flag, id, listOf, optional, read, text } from '../server/input';
import { type MemberCall, type Operation, signedIn } from '../server/operation';
import { pageOf } from '../server/paging';
import { conversationOf, messageOf, sideOf } from '../views/messages';

/**
 * Counted in UTF-16 units, as string length is; a message of exactly this length is still
 * accepted.
 */
const MESSAGE_LENGTH = 10_000;

/**
 * Puts the member in the place of their own side and the contact in the other. With side 'owner',
 * member m1 and contact m2 this gives owner m1 and sitter m2; with side 'sitter' it gives the
 * reverse.
 */
const pairOf = (side: Side, member: Member, contactId: string) =>
  side === 'owner'
    ? { ownerId: member.id, sitterId: contactId }
    : { ownerId: contactId, sitterId: member.id };

/** Marks the contact's messages as read. Loading a conversation does this. */
const markAsRead = (side: Side, messages: Message[]) => {
  // The member's own messages are skipped, because isRead on those tells whether the contact has
  // read them.
  for (const message of messages) if (message.sentBy !== side) message.isRead = true;
};

/**
 * Gives the part of an upload that a message keeps, leaving out its content.
 */
const photoOf = (marketplace: Marketplace, member: Member, photoId: string) => {
  const photo = marketplace.uploads.find(photoId);
  // An unknown id yields undefined here, which differs from the member's id, so a missing photo
  // and another member's photo get the same answer.
  if (photo?.memberId !== member.id) throw invalid('photoId', 'Unknown photo.');
  return { id: photo.id, publicId: photo.publicId };
};

/** The operations for conversations of one side. Only the name of the archive flag differs between the sides. */
const conversationsOf = (side: Side, archiveFlag: string): Operation[] => {
  // Shared by the batch address and the single one, which differ only in how they come by the
  // contact ids.
  const archive = ({ marketplace, member, body }: MemberCall, contactIds: string[]) => {
    const isArchived = read(body, { [archiveFlag]: flag })[archiveFlag];
    for (const contactId of contactIds) {
      const pair = pairOf(side, member, contactId);
      // Taking out the earlier entry first keeps at most one per pair and side, so archiving twice
      // leaves one entry. What the other side has archived stays.
      const others = marketplace.archived.filter(
        (entry) => entry.by !== side || entry.ownerId !== pair.ownerId || entry.sitterId !== pair.sitterId,
      );
      marketplace.archived = isArchived ? [...others, { ...pair, by: side }] : others;
    }
  };

  return [
    signedIn(`GET ${side}/conversations/:contactId/`, ({ marketplace, member, params, query }) => {
      const contact = marketplace.members.get(params.contactId);
      const { ownerId, sitterId } = pairOf(side, member, contact.id);
      const messages = marketplace.messagesBetween(ownerId, sitterId);
      // Marks the whole conversation, not just the page that is asked for, and does so before the
      // reply is built.
      markAsRead(side, messages);
      const page = pageOf(query.get('order_by') === 'send_date' ? messages.reverse() : messages, query);
      return { ...page, results: page.results.map((message) => messageOf(marketplace, member, message)) };
    }),

    signedIn(`POST ${side}/conversations/:contactId/`, ({ marketplace, member, params, body }) => {
      const contact = marketplace.members.get(params.contactId);
      const given = read(body, { body: optional(text), photoId: optional(id), listingId: optional(id) });
      // Text may be missing only when a photo is sent; a body of spaces alone counts as missing.
      if (given.photoId === undefined && !given.body?.trim())
        throw invalid('body', 'This field is required.');
      if ((given.body?.length ?? 0) > MESSAGE_LENGTH) throw invalid('body', 'This message is too long.');
      // Photo and listing are checked before writeMessage, so a refused request leaves no message
      // behind.
      const photo = given.photoId === undefined ? undefined : photoOf(marketplace, member, given.photoId);
      const pair = pairOf(side, member, contact.id);
      // The listing must belong to the owner of the pair, whichever side writes. A sitter can thus
      // refer only to a listing of the contact.
      if (given.listingId && marketplace.listings.find(given.listingId)?.ownerId !== pair.ownerId) {
        throw invalid('listingId', 'Unknown listing.');
      }
      const message = writeMessage(marketplace, {
        ...pair,
        by: side,
        type: photo ? 'message-photo' : 'message',
        body: given.body ?? '',
        photo,
        listingId: given.listingId,
      });
      return messageOf(marketplace, member, message);
    }),

    signedIn(`PUT ${side}/conversations/batch/`, (call) =>
      archive(call, read(call.body, { contactIds: listOf(id) }).contactIds),
    ),
    signedIn(`PUT ${side}/conversations/:contactId/`, (call) =>
      archive(call, [call.marketplace.members.get(call.params.contactId).id]),
    ),
  ];
};

/** The latest message of each conversation in the inbox or in the archive, newest first. */
const conversations =
  (isArchive: boolean) =>
  ({ marketplace, member, query }: MemberCall) => {
    // The newest-first order matters twice: for the reply and for picking the latest message
    // below.
    const own = marketplace.messages
      .where(({ ownerId, sitterId }) => ownerId === member.id || sitterId === member.id)
      .sort(newestFirst);
    // The first message met for a pair is the newest, and later ones don't replace it.
    const latest = new Map<string, Message>();
    for (const message of own) {
      // The owner comes first in the key, so two members who deal with each other in both roles
      // have two separate conversations.
      const pair = `${message.ownerId} ${message.sitterId}`;
      if (!latest.has(pair)) latest.set(pair, message);
    }
    // An entry counts only if it was made by the side this member has in the message; the
    // contact's archiving has no effect on this inbox.
    const isArchived = (message: Message) =>
      marketplace.archived.some(
        ({ ownerId, sitterId, by }) =>
          ownerId === message.ownerId && sitterId === message.sitterId && by === sideOf(member, message),
      );
    const latestMessages = new Set(latest.values());
    const page = pageOf(own, query, {
      size: 12,
      // Messages are compared by identity. Of three messages in one conversation only the newest
      // can pass, and then only in the inbox or in the archive, never both.
      listed: (message) => latestMessages.has(message) && isArchived(message) === isArchive,
    });
    return { ...page, results: page.results.map((message) => conversationOf(marketplace, member, message)) };
  };

export const conversationOperations = [
  ...conversationsOf('owner', 'hasHomeownerArchived'),
  ...conversationsOf('sitter', 'hasHousesitterArchived'),

  signedIn('GET messages/', conversations(false)),
  signedIn('GET messages/archived/', conversations(true)),

  signedIn('GET notifications/', ({ marketplace, member, query }) => {
    const own = marketplace.notifications.where(({ memberId }) => memberId === member.id).sort(newestFirst);
    // Anything but '-send_date', including no order at all, gives the oldest first.
    if (query.get('order_by') !== '-send_date') own.reverse();
    const page = pageOf(own, query, { size: 10, listed: ({ isRead }) => !isRead });
    // Takes memberId out of the reply and passes the other fields on.
    return { ...page, results: page.results.map(({ memberId, ...notification }) => notification) };
  }),
  signedIn('PUT notifications/:id/', ({ marketplace, member, params, body }) => {
    const notification = marketplace.notifications.get(params.id);
    // Another member's notification gets the same answer as one that is not found.
    if (notification.memberId !== member.id) throw notFound();
    notification.isRead = read(body, { isRead: flag }).isRead;
    return { id: notification.id };
  }),
];
