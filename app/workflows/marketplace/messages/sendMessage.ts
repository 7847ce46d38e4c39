import { put, select } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import type { AppAction } from '../../../actions/actionTypes';
import { isSuccess, request } from '../../../actions/requests/request';
import { isText, type OutgoingMessage, partiesOf } from '../../../model/conversations';
import { selectors } from '../../../selectors/selectors';
import { done } from '../../taskActions';
import { markInboxStale } from '../inbox';
import { lockFlow } from '../loads/lock';
import { sides } from '../sides';
import { removeLocalPhoto, tellNotSent } from './notSent';

function* deliver(message: OutgoingMessage) {
  const { side, contactId, senderId } = partiesOf(message);
  const { ownerId, sitterId, profileId, listingId } = message;
  const content = isText(message)
    ? { body: message.body }
    : { photoId: message.photoId, tmpId: message.tmpId };
  const data = {
    contactId,
    recipientId: contactId,
    senderId,
    ownerId,
    sitterId,
    profileId,
    listingId,
    ...content,
  };

  const answer = yield* request(sides[side].api.createConversation({ data }));
  const isSent = isSuccess(answer);
  yield* put(actions.app.messages.settleMessage({ data: { message, isSent } }));
  if (isSent) return yield* markInboxStale();
  if (!isText(message)) yield* removeLocalPhoto(message, message.tmpId);
  yield* tellNotSent(answer);
}

/**
 * The message stands in the outbox already. One task at a time empties a conversation's part of it, each message
 * after the answer to the one before: requests that travel together may overtake each other.
 */
export function* sendMessage(action: AppAction<OutgoingMessage>) {
  const { side, contactId } = partiesOf(action.data);
  const next = () => select(selectors.app.getNextOutgoingMessage, side, contactId);
  yield* put(done(action));

  const lock = lockFlow(action.module, `${side} ${contactId}`);
  if (!lock) return;
  try {
    for (let message = yield* next(); message; message = yield* next()) yield* deliver(message);
  } finally {
    lock.delete();
  }
}
