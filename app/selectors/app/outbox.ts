import {
  type Conversation,
  draftKey,
  isReturned,
  type OutgoingMessage,
  partiesOf,
} from '../../model/conversations';
import type { Id, Side } from '../../model/records/common';
import type { RootState } from '../../store/types';
import { createSelector } from '../memoised';

function isBetween(message: OutgoingMessage, side: Side, contactId: Id) {
  const parties = partiesOf(message);
  return parties.side === side && parties.contactId === String(contactId);
}

/** The message of the conversation that is being sent, or whose turn it is. */
export const getNextOutgoingMessage = (state: RootState, side: Side, contactId: Id) =>
  state.app.outbox.find((message) => !isReturned(message) && isBetween(message, side, contactId));

/** The texts that the conversation's message box is to take back, in the order in which they were written. */
export const getReturnedTexts = createSelector(
  [
    (state) => state.app.outbox,
    (_state, side: Side) => side,
    (_state, _side: Side, contactId: Id) => contactId,
  ],
  (outbox, side, contactId) => outbox.filter(isReturned).filter((text) => isBetween(text, side, contactId)),
);

export const getMessageDraft = (state: RootState, conversation: Conversation) =>
  state.app.messageDrafts[draftKey(conversation)] ?? '';
