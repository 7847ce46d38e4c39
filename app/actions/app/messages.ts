import type { OutgoingMessage, OutgoingText, ReturnedText } from '../../model/conversations';
import { carrying, generateAppActions, sending } from '../generateAppAction';
import type { ConversationSelection } from './marketplaceData';

export type SettledMessage = { message: OutgoingMessage; isSent: boolean };

export const messages = generateAppActions({
  archiveMessages: ['MESSAGES', 'ARCHIVE', sending<ConversationSelection>()],
  unarchiveMessages: ['MESSAGES', 'UNARCHIVE', sending<ConversationSelection>()],
  /** For every time that the inbox shows: loads its first page unless that is held and up to date. */
  loadInbox: ['MESSAGES', 'LOAD_INBOX'],
  markInboxStale: ['MESSAGES', 'MARK_INBOX_STALE'],

  /** The only way to write to a contact. It is done once the message is queued; a text that fails is returned. */
  sendMessage: ['OUTBOX', 'SEND', carrying<OutgoingMessage>()],
  /** The message box holds these now: the very records that `getReturnedTexts` gave. */
  takeReturnedTexts: ['OUTBOX', 'TAKE_RETURNED', carrying<{ texts: readonly ReturnedText[] }>()],
  /** What a message box holds now. It outlasts the scene and a restart. */
  keepText: ['OUTBOX', 'KEEP_TEXT', carrying<OutgoingText>()],
  /** The queue's own word that a message's request has ended. */
  settleMessage: ['OUTBOX', 'SETTLE', carrying<SettledMessage>()],
});
