import { put } from 'typed-redux-saga';
import { showToast } from '../../../actions/everyday';
import { isText, type NewMessage, partiesOf } from '../../../model/conversations';
import { texts } from '../../../texts/texts';
import { describeError, getErrorReason } from '../../changes/errorReplies';
import { sides } from '../sides';

/** Removes the local copy of a photo from its thread, once it is known whether the photo has arrived. */
export function* removeLocalPhoto(message: NewMessage) {
  if (isText(message)) return;
  const { side, contactId } = partiesOf(message);
  yield* put(sides[side].app.removeLocalPhoto({ data: { contactId, fileId: message.tmpId } }));
}

/**
 * Shows that a message wasn't sent, and removes the local copy of a photo from its thread. `done` belongs to the
 * request that has failed, if any was sent.
 */
export function* showNotSentToast(message: NewMessage, done: { data?: unknown } | null) {
  yield* removeLocalPhoto(message);
  const general = isText(message)
    ? texts.format(texts.error.api, texts.error.messageNotSent)
    : texts.toast.photoNotSent;
  yield* put(showToast(done && getErrorReason(done) ? describeError(done) : general));
}
