import { put, select } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import { withTimeout } from '../../../actions/requests/withTimeout';
import { type Conversation, conversationWith, isSameText } from '../../../model/conversations';
import type { Id, Side } from '../../../model/records/common';
import type { EventBody } from '../../../model/records/messages';
import { selectors } from '../../../selectors/selectors';
import { reloadThread } from '../loads/threads';
import { sides } from '../sides';

/** Appends the text to the draft in the conversation's message box. */
export function* addToMessageBox(conversation: Conversation, text: string) {
  const draft = yield* select(selectors.app.getMessageDraft, conversation);
  const body = [draft, text].filter(Boolean).join('\n\n');
  yield* put(actions.app.messages.saveMessageDraft({ data: { ...conversation, body } }));
}

/**
 * If an earlier attempt had already made this decision, the text typed now may not have reached the other member. The
 * text then goes into the message box, unless the conversation shows it.
 */
export function* restoreUnsentText(
  side: Side,
  contactId: Id | undefined,
  {
    mayBeEarlierChange,
    requestData: { message: text },
  }: { mayBeEarlierChange?: true; requestData: { message?: string } },
) {
  if (!mayBeEarlierChange || !text || !contactId) return;
  yield* withTimeout(() => reloadThread(side, contactId));
  const thread = yield* select((state) => sides[side].getThread(state, contactId));
  const hasArrived = thread.some(({ body }) => isSameText((body as EventBody | undefined)?.message, text));
  if (hasArrived) return;
  const memberId = yield* select(selectors.getAccountId);
  yield* addToMessageBox(conversationWith(side, contactId, memberId), text);
}
