import type { NewMessage, OutgoingMessage, OutgoingText } from '../../model/conversations';
import { asChange, generateAppActions, withData } from '../generateAppAction';
import type { ConversationSelection } from './marketplaceData';

export const messages = generateAppActions({
  archiveMessages: ['MESSAGES', 'ARCHIVE', asChange<ConversationSelection>()],
  unarchiveMessages: ['MESSAGES', 'UNARCHIVE', asChange<ConversationSelection>()],
  /** For every time that the inbox shows: loads its first page unless that is held and up to date. */
  loadInbox: ['MESSAGES', 'LOAD_INBOX'],
  markInboxStale: ['MESSAGES', 'MARK_INBOX_STALE'],

  /** The only way to write to a contact. It is done once the message is queued; a text that fails is returned. */
  sendMessage: ['OUTBOX', 'SEND', withData<NewMessage>()],
  /** The queue's own word: where a message stands now. */
  updateOutgoingMessage: [
    'OUTBOX',
    'UPDATE',
    withData<{ message: OutgoingMessage; updated: OutgoingMessage }>(),
  ],
  /** These very records have arrived, or are back in their message box. */
  removeFromOutbox: ['OUTBOX', 'REMOVE', withData<{ messages: readonly OutgoingMessage[] }>()],
  /** What a message box holds now. It outlasts the scene and a restart. */
  saveMessageDraft: ['OUTBOX', 'SAVE_DRAFT', withData<OutgoingText>()],
});
