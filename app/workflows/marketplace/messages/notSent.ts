import { put } from 'typed-redux-saga';
import { showToast } from '../../../actions/everyday';
import { isText, type NewMessage, partiesOf } from '../../../model/conversations';
import { texts } from '../../../texts/texts';
import { describeError, getErrorReason } from '../../changes/errorReplies';
import { sides } from '../sides';

/** What stands for a photo in its thread goes once it is known what has become of it. */
export function* removeLocalPhoto(message: NewMessage) {
  if (isText(message)) return;
  const { side, contactId } = partiesOf(message);
  yield* put(sides[side].app.removeLocalPhoto({ data: { contactId, fileId: message.tmpId } }));
}

/** `done` is that to the step which failed, if there was one. */
export function* showNotSentToast(message: NewMessage, done: { data?: unknown } | null) {
  yield* removeLocalPhoto(message);
  const general = isText(message)
    ? texts.format(texts.error.api, texts.error.messageNotSent)
    : texts.toast.photoNotSent;
  yield* put(showToast(done && getErrorReason(done) ? describeError(done) : general));
}
