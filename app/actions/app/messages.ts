import type { NewMessage, OutgoingMessage, OutgoingText } from '../../model/conversations';
import { asChange, generateAppActions, withData } from '../generateAppAction';
import type { ConversationSelection } from './marketplaceData';

export const messages = generateAppActions({
  archiveMessages: ['MESSAGES', 'ARCHIVE', asChange<ConversationSelection>()],
  unarchiveMessages: ['MESSAGES', 'UNARCHIVE', asChange<ConversationSelection>()],
  /** Loads the first page of the inbox, unless the last reply is still valid. After `markInboxStale`, it always does. */
  loadInbox: ['MESSAGES', 'LOAD_INBOX'],
  markInboxStale: ['MESSAGES', 'MARK_INBOX_STALE'],

  /** The only way to send a message. Done once it is in the outbox. A text that can't be sent returns to the message box. */
  sendMessage: ['OUTBOX', 'SEND', withData<NewMessage>()],
  /** Dispatched by the outbox when it changes a message, for example its stage. */
  updateOutgoingMessage: [
    'OUTBOX',
    'UPDATE',
    withData<{ message: OutgoingMessage; updated: OutgoingMessage }>(),
  ],
  /** For messages that have arrived, or whose texts are back in the message box. Only the stored objects themselves match. */
  removeFromOutbox: ['OUTBOX', 'REMOVE', withData<{ messages: readonly OutgoingMessage[] }>()],
  /** Stores the text of a message box, so that it survives a restart of the app. */
  saveMessageDraft: ['OUTBOX', 'SAVE_DRAFT', withData<OutgoingText>()],
});
