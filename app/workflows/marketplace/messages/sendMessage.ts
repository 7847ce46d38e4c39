import { fork, put, select } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import type { AppAction } from '../../../actions/actionTypes';
import { showToast } from '../../../actions/everyday';
import { reportError } from '../../../actions/requests/reportError';
import { isSuccess, request } from '../../../actions/requests/request';
import { withTimeout } from '../../../actions/requests/withTimeout';
import {
  conversationWith,
  isText,
  type MessageInDoubt,
  type NewMessage,
  type OutgoingMessage,
  partiesOf,
} from '../../../model/conversations';
import type { Message } from '../../../model/records/messages';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { taskDone } from '../../taskActions';
import { markInboxStale } from '../inbox';
import { lockFlow } from '../loads/lock';
import { reloadThread, reloadThreadUntilSettled } from '../loads/threads';
import { sides } from '../sides';
import { showNotSentToast } from './notSent';

const { removeFromOutbox, updateOutgoingMessage } = actions.app.messages;

/**
 * Marks the message as in flight, and notes the time and the newest message of its thread. If the reply is lost, only
 * messages that are newer than the noted one can show whether this message has arrived.
 */
function* markInFlight(message: OutgoingMessage) {
  const { side, contactId } = partiesOf(message);
  const newestKnownId = yield* select(selectors.app.getNewestKnownMessageId, side, contactId);
  const updated = { ...message, stage: 'inFlight', requestSentAt: Date.now(), newestKnownId } as const;
  yield* put(updateOutgoingMessage({ data: { message, updated } }));
  return updated;
}

function* post(message: OutgoingMessage) {
  const { side, contactId } = partiesOf(message);
  const senderId = yield* select(selectors.getAccountId);
  const { ownerId, sitterId } = conversationWith(side, contactId, senderId);
  const { profileId, listingId } = message;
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
  return yield* request<Message>(sides[side].api.createConversation({ data, suppressError: true }));
}

/**
 * The server has stored this message as `id`. Earlier messages with the same text, whose reply was lost, must not be
 * taken for it. So each message in doubt notes the id in `otherMessageIds`.
 */
function* settleArrived(message: OutgoingMessage, { id }: Message) {
  const { side, contactId } = partiesOf(message);
  yield* put(removeFromOutbox({ data: { messages: [message] } }));
  for (const other of yield* select(selectors.app.getMessagesInDoubt, side, contactId)) {
    const updated = { ...other, otherMessageIds: [...(other.otherMessageIds ?? []), id] };
    yield* put(updateOutgoingMessage({ data: { message: other, updated } }));
  }
  yield* markInboxStale();
}

/**
 * Reloads the thread to see whether a message whose reply was lost has arrived. If the thread can't show that yet, a
 * forked task continues to reload it while the next messages are sent.
 */
function* checkMessageDelivery(message: MessageInDoubt) {
  const { side, contactId } = partiesOf(message);
  yield* withTimeout(() => reloadThread(side, contactId));
  if (!(yield* select(selectors.app.getMessagesInDoubt, side, contactId)).includes(message)) return;
  if (isText(message)) yield* put(showToast(texts.toast.messageInDoubt));
  yield* fork(reloadThreadUntilSettled, side, contactId);
}

function* deliver(message: OutgoingMessage & { stage: 'inFlight' }) {
  const done = yield* post(message);
  if (isSuccess(done)) yield* settleArrived(message, done.data as Message);
  else if (done?.isInDoubt) {
    const updated = { ...message, stage: 'inDoubt', requestEndedAt: Date.now() } as const;
    yield* put(updateOutgoingMessage({ data: { message, updated } }));
    yield* checkMessageDelivery(updated);
  } else {
    const updated = { ...message, stage: 'returned' } as const;
    if (isText(message)) yield* put(updateOutgoingMessage({ data: { message, updated } }));
    yield* showNotSentToast(message, done);
  }
}

/**
 * Sends the outbox messages of one conversation, one after another: requests that are in flight together may overtake
 * each other. The reducer has already added the new message to the outbox, so a task that is already running for this
 * conversation also sends it.
 */
export function* sendMessage(action: AppAction<NewMessage>) {
  const { side, contactId } = partiesOf(action.data);
  const next = () => select(selectors.app.getNextOutgoingMessage, side, contactId);
  yield* put(taskDone(action));

  const lock = lockFlow(action.module, `${side} ${contactId}`);
  if (!lock) return;
  try {
    for (let message = yield* next(); message; message = yield* next()) {
      try {
        yield* deliver(yield* markInFlight(message));
      } catch (error) {
        // An error must not block the queue. Unless the message is already settled, it may have been sent, so it counts
        // as in doubt.
        reportError(error);
        const first = yield* next();
        if (first !== message && first?.stage !== 'inFlight') continue;
        const endedAt = Date.now();
        const updated = {
          requestSentAt: endedAt,
          ...first,
          stage: 'inDoubt',
          requestEndedAt: endedAt,
        } as const;
        yield* put(updateOutgoingMessage({ data: { message: first, updated } }));
        yield* fork(reloadThreadUntilSettled, side, contactId);
      }
    }
  } finally {
    lock.delete();
  }
}
