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

/** The message of the conversation that is being sent, or whose turn it is. */
export const getNextOutgoingMessage = (state: RootState, side: Side, contactId: Id) =>
  state.app.outbox.find(
    (message) =>
      (message.stage === 'waiting' || message.stage === 'underWay') &&
      isInConversation(message, side, contactId),
  );

const getOutbox = (state: RootState) => state.app.outbox;
const getSideArgument = (_state: RootState, side: Side) => side;
const getContactArgument = (_state: RootState, _side: Side, contactId: Id) => contactId;

const getOutgoingMessages = createSelector(
  [getOutbox, getSideArgument, getContactArgument],
  (outbox, side, contactId) => outbox.filter((message) => isInConversation(message, side, contactId)),
);

/** Of what was sent to the contact, all that may or may not have arrived. */
export const getMessagesInDoubt = createSelector([getOutgoingMessages], (messages) =>
  messages.filter(isMessageInDoubt),
);

/** What the server has numbered last, as far as this phone knows: null for nothing, undefined when it can't tell. */
export function getNewestKnownMessageId(state: RootState, side: Side, contactId: Id) {
  const isOwner = side === 'owner';
  const thread = lookUp(state.api[isOwner ? 'owner' : 'sitter'].conversations, contactId);
  const written = thread?.results.find(
    ({ type, uploading }) => !uploading && (type === 'message' || type === 'message-photo'),
  );
  const latest = isOwner ? getOwnerSitterMessage(state, contactId) : getSitterOwnerMessage(state, contactId);
  return written?.id ?? thread?.newestLoadedId ?? (thread?.hasMore === false ? null : latest?.id);
}

/** The texts below the contact's thread, in the order in which they were written. */
export const getOutgoingTexts = createSelector([getOutgoingMessages], (messages) => {
  // Until all is certain the box gets none back.
  const hasMessageInDoubt = messages.some(isMessageInDoubt);
  return messages.filter(isText).filter(({ stage }) => hasMessageInDoubt || stage !== 'returned');
});

/** What the conversation's message box is to take back, in the order in which it was written. */
export const getReturnedMessages = createSelector([getOutgoingMessages], (messages) =>
  messages.some(isMessageInDoubt) ? [] : messages.filter(({ stage }) => stage === 'returned'),
);

export const getMessageDraft = (state: RootState, conversation: Conversation) =>
  state.app.messageDrafts[draftKey(conversation)] ?? '';

/** The member whose account came last, also after their session has ended. */
export const getDraftsWriter = (state: RootState) => state.app.draftsWriter;
