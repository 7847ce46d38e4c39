import { isUnreadMessage } from '../../model/conversations';
import type { Id, Side } from '../../model/records/common';
import type { Message } from '../../model/records/messages';
import type { RootState } from '../../store/types';
import { getInboxMessages } from '../api/messages';
import { getOwnerSitterMessage } from '../api/ownerSitters';
import { createSelector } from '../memoised';

type LatestMessages = Readonly<Record<string, Partial<Message>>>;

const createNewMessageSelector = (side: Side, getLatest: (state: RootState) => LatestMessages) =>
  createSelector(
    [getLatest, getInboxMessages],
    (latest, inbox) =>
      Object.values(latest).some(isUnreadMessage) ||
      inbox.some((entry) => entry.membershipType === side && isUnreadMessage(entry)),
  );

/**
 * Whether the owner and the sitter have written to each other, as far as is held. Every application and invitation brings
 * their latest message, and the inbox has those who only talk: so their thread, which counts as read once it loads, isn't
 * asked.
 */
export const hasOwnerConversation = (state: RootState, sitterId: Id) =>
  getOwnerSitterMessage(state, sitterId) !== null ||
  getInboxMessages(state).some((entry) => entry.membershipType === 'owner' && entry.contactId === sitterId);

/** The member has an unread message as a sitter. */
export const hasSitterNewMessage = createNewMessageSelector(
  'sitter',
  (state) => state.api.sitter.owner.messages,
);
export const hasOwnerNewMessage = createNewMessageSelector(
  'owner',
  (state) => state.api.owner.sitter.messages,
);
