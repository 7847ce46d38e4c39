import { conversationWith } from '../../../model/conversations';
import type { SceneParams } from '../../../model/navigation/params';
import type { ConversationEntry } from '../../../model/records/messages';

/**
 * The height of the row "Archived messages" above the inbox. The inbox opens scrolled by this height, so the row is hidden
 * until the member pulls the list down.
 */
export const ARCHIVED_MESSAGES_BUTTON_HEIGHT = 72;
export const INBOX_TITLE_HEIGHT = 60;

/** The offset to which the inbox scrolls from `offset`, so that the row "Archived messages" is never partly visible. */
export function getSnapOffset(offset: number, isEditing: boolean) {
  if (offset <= ARCHIVED_MESSAGES_BUTTON_HEIGHT / 2 && !isEditing) return 0;
  return Math.max(offset, ARCHIVED_MESSAGES_BUTTON_HEIGHT);
}

/**
 * An inbox entry names its two members as sender and recipient of the latest message. A conversation names them as owner
 * and sitter.
 */
export function conversationOf(entry: ConversationEntry): SceneParams['Conversation'] {
  const { membershipType = 'sitter', sentBy, senderId = '', recipientId = '' } = entry;
  const { contactId = '', profileId = '', listingId = '' } = entry;
  const [me, contact] = sentBy === 'me' ? [senderId, recipientId] : [recipientId, senderId];
  return { ...conversationWith(membershipType, contact || contactId, me), profileId, listingId };
}
