import { isUnreadMessage } from '../../model/conversations';
import { dateBefore, dateSameOrBefore } from '../../model/dates';
import { lookUp } from '../../model/lookUp';
import type { Application, Assignment } from '../../model/records/assignments';
import type { Id, Side } from '../../model/records/common';
import type { Message } from '../../model/records/messages';
import type { RootState } from '../../store/types';
import { getArchivedMessages, getInboxMessages } from '../api/messages';
import { getOwnerSitterMessage } from '../api/ownerSitters';
import { createSelector } from '../memoised';

type LatestMessages = Readonly<Record<string, Partial<Message>>>;

/**
 * The contacts whose latest message is unread, as far as the store knows. Contacts who have left the marketplace are left out,
 * because the member can't read their messages.
 */
const createUnreadContactsSelector = (side: Side, getLatest: (state: RootState) => LatestMessages) =>
  createSelector([getLatest, getInboxMessages], (latest, inbox) => {
    const rows = inbox.filter((entry) => entry.membershipType === side);
    const unread = [
      ...Object.keys(latest).filter((contactId) => isUnreadMessage(latest[contactId])),
      ...rows.filter(isUnreadMessage).map(({ contactId }) => contactId),
    ];
    const redacted = rows
      .filter(({ contactIsRedacted }) => contactIsRedacted)
      .map(({ contactId }) => contactId);
    return unread.filter((contactId) => !redacted.includes(contactId));
  });

/**
 * Whether the owner and the sitter have written to each other, as far as the store knows. Every application and invitation
 * contains their latest message, and the inbox has conversations without either. Their thread isn't loaded to find out, because
 * loading it marks it as read on the server.
 */
export const hasOwnerConversation = (state: RootState, sitterId: Id) =>
  getOwnerSitterMessage(state, sitterId) !== null ||
  getInboxMessages(state).some((entry) => entry.membershipType === 'owner' && entry.contactId === sitterId);

const getLatestOfSitters = (state: RootState): LatestMessages => state.api.owner.sitter.messages;
const getLatestOfOwners = (state: RootState): LatestMessages => state.api.sitter.owner.messages;
const getUnreadSitterIds = createUnreadContactsSelector('owner', getLatestOfSitters);
const getUnreadOwnerIds = createUnreadContactsSelector('sitter', getLatestOfOwners);

export const hasOwnerNewMessage = (state: RootState) => getUnreadSitterIds(state).length > 0;
/** The member has an unread message as a sitter. */
export const hasSitterNewMessage = (state: RootState) => getUnreadOwnerIds(state).length > 0;

/**
 * Whether the contact's thread has been loaded and contains every message that is known to be unread. One may be missing if a
 * later load of the thread has failed.
 */
export function isThreadComplete(state: RootState, side: Side, contactId: Id) {
  const isOwner = side === 'owner';
  const thread = lookUp((isOwner ? state.api.owner : state.api.sitter).conversations, contactId);
  const latest = (isOwner ? getLatestOfSitters : getLatestOfOwners)(state);
  const listed = [...getInboxMessages(state), ...getArchivedMessages(state)].filter(
    (entry) => entry.membershipType === side && entry.contactId === contactId,
  );
  const unread = [lookUp(latest, contactId), ...listed].filter(isUnreadMessage);
  const newest = thread?.results.find(({ id }) => id === thread.newestLoadedId);
  const isMissing = (message: Partial<Message> | undefined) =>
    dateBefore(newest?.sendDate, message?.sendDate) && !thread?.results.some(({ id }) => id === message?.id);
  return newest !== undefined && !unread.some(isMissing);
}

/**
 * The sits whose count of new messages can be reset once the messages of this sitter are read. If the store doesn't know all
 * applicants of a sit, anyone may have sent the new messages. Then the sit is included only if no other sitter has an unread
 * message.
 */
export const getOwnerAssignmentsToMarkAsRead = createSelector(
  [
    (state) => state.api.owner.assignments.data,
    getLatestOfSitters,
    getUnreadSitterIds,
    (_state: RootState, sitterId: Id = '') => String(sitterId),
  ],
  (sits, latest, unreadSitterIds, readSitterId) => {
    const others = unreadSitterIds.filter((sitterId) => sitterId !== readSitterId);
    // A sit may contain a newer message than `latest`. If a conversation has just come out of the archive, `latest` may have no
    // message of it at all.
    const isLatest = ({ sitterId = '', lastMessage }: Application | Assignment) =>
      !dateSameOrBefore(lastMessage?.sendDate, latest[sitterId]?.sendDate);
    const hasUnreadMessage = (about: Application | Assignment) =>
      others.includes(about.sitterId ?? '') || (isUnreadMessage(about.lastMessage) && isLatest(about));
    return Object.values(sits).filter((sit) => {
      const sitters = [sit, ...(sit.recentApplications ?? [])].filter(({ sitterId }) => sitterId);
      const knownSitterIds = new Set(sitters.map(({ sitterId }) => sitterId));
      const hasUnknownApplicants = knownSitterIds.size < (sit.applicationsCount || 1);
      const isRead = hasUnknownApplicants ? !others.length : knownSitterIds.has(readSitterId);
      return sit.newMessagesCount && isRead && !sitters.some(hasUnreadMessage);
    });
  },
);
