import { put, select } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import { inTime } from '../../../actions/requests/inTime';
import { type Conversation, conversationWith, isSameText } from '../../../model/conversations';
import type { Id, Side } from '../../../model/records/common';
import type { EventBody } from '../../../model/records/messages';
import { selectors } from '../../../selectors/selectors';
import { askThread } from '../loads/threads';
import { sides } from '../sides';

/** Behind what the box holds already. */
export function* putIntoBox(conversation: Conversation, words: string) {
  const held = yield* select(selectors.app.getMessageDraft, conversation);
  const body = [held, words].filter(Boolean).join('\n\n');
  yield* put(actions.app.messages.keepText({ data: { ...conversation, body } }));
}

/**
 * The words of a decision that stood already wait for the other member in the message box, unless the thread tells that
 * they had come with it.
 */
export function* keepNewWords(
  side: Side,
  contactId: Id | undefined,
  { isEarlier, requestData: { message: words } }: { isEarlier?: true; requestData: { message?: string } },
) {
  if (!isEarlier || !words || !contactId) return;
  yield* inTime(() => askThread(side, contactId));
  const thread = yield* select((state) => sides[side].getThread(state, contactId));
  const hasCome = thread.some(({ body }) => isSameText((body as EventBody | undefined)?.message, words));
  if (hasCome) return;
  const memberId = yield* select(selectors.getAccountId);
  yield* putIntoBox(conversationWith(side, contactId, memberId), words);
}
