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

/** Whose latest message the member hasn't read, as far as is held. Nobody can read that of a former member. */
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
 * Whether the owner and the sitter have written to each other, as far as is held. Every application and invitation brings
 * their latest message, and the inbox has those who only talk: so their thread, which counts as read once it loads, isn't
 * asked.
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

/** The contact's thread has loaded, and holds all that is known to be unread: a load may have failed since. */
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

/** The dates whose news are over once the sitter's are read. Where not all applicants are named, the news may be anyone's. */
export const getOwnerAssignmentsToMarkAsRead = createSelector(
  [
    (state) => state.api.owner.assignments.data,
    getLatestOfSitters,
    getUnreadSitterIds,
    (_state: RootState, sitterId: Id = '') => String(sitterId),
  ],
  (sits, latest, unreadSitterIds, readSitterId) => {
    const others = unreadSitterIds.filter((sitterId) => sitterId !== readSitterId);
    // The dates may be the first to bring a message. Of a conversation out of the archive no other may be known.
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
