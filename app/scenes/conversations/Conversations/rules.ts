import { conversationWith } from '../../../model/conversations';
import type { SceneParams } from '../../../model/navigation/params';
import type { ConversationEntry } from '../../../model/records/messages';

/** The inbox rests this far down, so that the row is found by pulling. */
export const ARCHIVED_MESSAGES_BUTTON_HEIGHT = 72;
export const INBOX_TITLE_HEIGHT = 60;

/** Where the inbox goes from `offset`: it never rests on a part of the row "Archived messages". */
export function getSnapOffset(offset: number, isEditing: boolean) {
  if (offset <= ARCHIVED_MESSAGES_BUTTON_HEIGHT / 2 && !isEditing) return 0;
  return Math.max(offset, ARCHIVED_MESSAGES_BUTTON_HEIGHT);
}

/** An entry names its two members by who wrote last; a conversation names them by their sides. */
export function conversationOf(entry: ConversationEntry): SceneParams['Conversation'] {
  const { membershipType = 'sitter', sentBy, senderId = '', recipientId = '' } = entry;
  const { contactId = '', profileId = '', listingId = '' } = entry;
  const [me, contact] = sentBy === 'me' ? [senderId, recipientId] : [recipientId, senderId];
  return { ...conversationWith(membershipType, contact || contactId, me), profileId, listingId };
}
