import { put } from 'typed-redux-saga';
import { showToast } from '../../../actions/everyday';
import { type Conversation, partiesOf } from '../../../model/conversations';
import { texts } from '../../../texts/texts';
import { explain, reasonOf } from '../../changes/refusals';
import { sides } from '../sides';

/** `answer` is the step that failed. Of a request that nothing answered the shell has told already. */
export function* tellNotSent(answer: { status?: string; data?: unknown } | null) {
  if (answer?.status?.endsWith('$ERROR$')) return;
  const general = texts.format(texts.error.api, texts.error.messageNotSent);
  yield* put(showToast(answer && reasonOf(answer) ? explain(answer) : general));
}

export function* removeLocalPhoto(conversation: Conversation, fileId: string) {
  const { side, contactId } = partiesOf(conversation);
  yield* put(sides[side].app.removeLocalPhoto({ data: { contactId, fileId } }));
}
