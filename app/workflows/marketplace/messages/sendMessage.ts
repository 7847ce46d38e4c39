import { put, select } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import type { AppAction } from '../../../actions/actionTypes';
import { isRefusal, isSuccess, request } from '../../../actions/requests/request';
import { isText, type OutgoingMessage, partiesOf } from '../../../model/conversations';
import { selectors } from '../../../selectors/selectors';
import { done } from '../../taskActions';
import { markInboxStale } from '../inbox';
import { lockFlow } from '../loads/lock';
import { loadPages } from '../loads/pages';
import { sides } from '../sides';
import { removeLocalPhoto, tellNotSent } from './notSent';

const { messages } = actions.app;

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
  const isRefused = isRefusal(answer) && answer.statusCode < 500;
  yield* put(messages.settleMessage({ data: { message, isSent, isRefused } }));
  if (isSent || (yield* hasArrived(message))) return yield* markInboxStale();
  if (!isText(message)) yield* removeLocalPhoto(message, message.tmpId);
  yield* tellNotSent(answer);
}

/** A request may have done its work although its answer was lost: the thread tells. */
function* hasArrived(message: OutgoingMessage) {
  const { side, contactId } = partiesOf(message);
  const isInDoubt = () => select(selectors.app.hasDoubts, side, contactId);
  if (!(yield* isInDoubt())) return false;

  const after = yield* select((state) => sides[side].getNewestLoadedMessageId(state, contactId));
  const thread = { id: contactId, data: { contactId }, shadowUpdate: true, suppressError: true };
  yield* loadPages(sides[side].api.loadConversations(thread), { after, orderBy: 'send_date' });
  const isMissing = yield* isInDoubt();
  yield* put(messages.endDoubt({ data: message }));
  return !isMissing;
}

/** If the app ends before the answer, only what follows in the thread can tell whether it has arrived. */
function* noteLeaving(message: OutgoingMessage) {
  const { side, contactId } = partiesOf(message);
  const after = yield* select(selectors.app.getNewestKnownMessageId, side, contactId);
  yield* put(messages.messageLeaves({ data: { message, after } }));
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
    for (let message = yield* next(); message; message = yield* next()) {
      yield* noteLeaving(message);
      yield* deliver((yield* next()) ?? message);
    }
  } finally {
    lock.delete();
  }
}
