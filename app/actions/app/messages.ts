import type { Leaving, OutgoingMessage, OutgoingText } from '../../model/conversations';
import type { Id } from '../../model/records/common';
import { carrying, generateAppActions, sending } from '../generateAppAction';
import type { ConversationSelection } from './marketplaceData';

/** With `givenUpAt` it may have arrived all the same. `sentId` is the server's for what has. */
export type SettledMessage = { message: OutgoingMessage; isSent: boolean; sentId?: Id; givenUpAt?: number };

export const messages = generateAppActions({
  archiveMessages: ['MESSAGES', 'ARCHIVE', sending<ConversationSelection>()],
  unarchiveMessages: ['MESSAGES', 'UNARCHIVE', sending<ConversationSelection>()],
  /** For every time that the inbox shows: loads its first page unless that is held and up to date. */
  loadInbox: ['MESSAGES', 'LOAD_INBOX'],
  markInboxStale: ['MESSAGES', 'MARK_INBOX_STALE'],

  /** The only way to write to a contact. It is done once the message is queued; a text that fails is returned. */
  sendMessage: ['OUTBOX', 'SEND', carrying<OutgoingMessage>()],
  /** The message box has dealt with these: the very records that `getReturnedMessages` gave. */
  takeReturnedMessages: ['OUTBOX', 'TAKE_RETURNED', carrying<{ messages: readonly OutgoingMessage[] }>()],
  /** What a message box holds now. It outlasts the scene and a restart. */
  keepText: ['OUTBOX', 'KEEP_TEXT', carrying<OutgoingText>()],
  /** The queue's own words: a message's request goes out, */
  messageLeaves: ['OUTBOX', 'LEAVE', carrying<Leaving & { message: OutgoingMessage }>()],
  /** and of those in doubt it is known which have not arrived. */
  endDoubt: ['OUTBOX', 'END_DOUBT', carrying<Record<'inDoubt' | 'missing', readonly OutgoingMessage[]>>()],
  /** The queue's own word that a message's request has ended. */
  settleMessage: ['OUTBOX', 'SETTLE', carrying<SettledMessage>()],
});
