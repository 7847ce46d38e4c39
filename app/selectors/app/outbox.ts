import {
  type Conversation,
  draftKey,
  isInConversation,
  isMessageInDoubt,
  isText,
} from '../../model/conversations';
import { lookUp } from '../../model/lookUp';
import type { Id, Side } from '../../model/records/common';
import type { RootState } from '../../store/types';
import { getOwnerSitterMessage } from '../api/ownerSitters';
import { getSitterOwnerMessage } from '../api/sitterOwners';
import { createSelector } from '../memoised';

/** The conversation's message that is being sent, or else the next one in the queue. */
export const getNextOutgoingMessage = (state: RootState, side: Side, contactId: Id) =>
  state.app.outbox.find(
    (message) =>
      (message.stage === 'waiting' || message.stage === 'inFlight') &&
      isInConversation(message, side, contactId),
  );

const getOutbox = (state: RootState) => state.app.outbox;
const getSideArgument = (_state: RootState, side: Side) => side;
const getContactArgument = (_state: RootState, _side: Side, contactId: Id) => contactId;

const getOutgoingMessages = createSelector(
  [getOutbox, getSideArgument, getContactArgument],
  (outbox, side, contactId) => outbox.filter((message) => isInConversation(message, side, contactId)),
);

/** Messages to the contact whose reply was lost, so that they may or may not have arrived. */
export const getMessagesInDoubt = createSelector([getOutgoingMessages], (messages) =>
  messages.filter(isMessageInDoubt),
);

/**
 * The id of the newest message on the server, as far as this phone knows. Null if there is none, undefined if the phone can't
 * tell.
 */
export function getNewestKnownMessageId(state: RootState, side: Side, contactId: Id) {
  const isOwner = side === 'owner';
  const thread = lookUp(state.api[isOwner ? 'owner' : 'sitter'].conversations, contactId);
  const written = thread?.results.find(
    ({ type, uploading }) => !uploading && (type === 'message' || type === 'message-photo'),
  );
  const latest = isOwner ? getOwnerSitterMessage(state, contactId) : getSitterOwnerMessage(state, contactId);
  return written?.id ?? thread?.newestLoadedId ?? (thread?.hasMore === false ? null : latest?.id);
}

/** The outgoing texts that are shown below the contact's thread, in the order in which they were written. */
export const getOutgoingTexts = createSelector([getOutgoingMessages], (messages) => {
  // Texts that weren't sent return to the message box only when no message is in doubt any more. Until then they are shown
  // here.
  const hasMessageInDoubt = messages.some(isMessageInDoubt);
  return messages.filter(isText).filter(({ stage }) => hasMessageInDoubt || stage !== 'returned');
});

/** Unsent messages that return to the conversation's message box, in the order in which they were written. */
export const getReturnedMessages = createSelector([getOutgoingMessages], (messages) =>
  messages.some(isMessageInDoubt) ? [] : messages.filter(({ stage }) => stage === 'returned'),
);

export const getMessageDraft = (state: RootState, conversation: Conversation) =>
  state.app.messageDrafts[draftKey(conversation)] ?? '';

/** The id of the member whose account was loaded last, even after their session has ended. */
export const getDraftsWriter = (state: RootState) => state.app.draftsWriter;
