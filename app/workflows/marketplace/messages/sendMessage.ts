import { fork, put, select } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import type { AppAction } from '../../../actions/actionTypes';
import { showToast } from '../../../actions/everyday';
import { inTime } from '../../../actions/requests/inTime';
import { reportError } from '../../../actions/requests/reportError';
import { isSuccess, request } from '../../../actions/requests/request';
import {
  conversationWith,
  isText,
  type NewMessage,
  type OutgoingMessage,
  partiesOf,
  type UnheardMessage,
} from '../../../model/conversations';
import type { Message } from '../../../model/records/messages';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { done } from '../../taskActions';
import { markInboxStale } from '../inbox';
import { lockFlow } from '../loads/lock';
import { askThread, askThreadUntilItTells } from '../loads/threads';
import { sides } from '../sides';
import { tellNotSent } from './notSent';

const { dropMessages, moveMessage } = actions.app.messages;

/** Without an answer only what follows in the thread can tell whether it has arrived. */
function* leave(message: OutgoingMessage) {
  const { side, contactId } = partiesOf(message);
  const leftAfter = yield* select(selectors.app.getNewestKnownMessageId, side, contactId);
  const now = { ...message, stage: 'underWay', leftAt: Date.now(), leftAfter } as const;
  yield* put(moveMessage({ data: { message, now } }));
  return now;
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

/** However alike they are, those that are unheard there aren't this one. */
function* arrive(message: OutgoingMessage, { id }: Message) {
  const { side, contactId } = partiesOf(message);
  yield* put(dropMessages({ data: { messages: [message] } }));
  for (const other of yield* select(selectors.app.getUnheardMessages, side, contactId)) {
    const now = { ...other, others: [...(other.others ?? []), id] };
    yield* put(moveMessage({ data: { message: other, now } }));
  }
  yield* markInboxStale();
}

/** Its thread tells at once whether it has arrived, or as soon as it can. */
function* lookFor(message: UnheardMessage) {
  const { side, contactId } = partiesOf(message);
  yield* inTime(() => askThread(side, contactId));
  if (!(yield* select(selectors.app.getUnheardMessages, side, contactId)).includes(message)) return;
  if (isText(message)) yield* put(showToast(texts.toast.messageInDoubt));
  yield* fork(askThreadUntilItTells, side, contactId);
}

function* deliver(message: OutgoingMessage & { stage: 'underWay' }) {
  const answer = yield* post(message);
  if (isSuccess(answer)) yield* arrive(message, answer.data as Message);
  else if (answer?.isUnheard) {
    const now = { ...message, stage: 'unheard', givenUpAt: Date.now() } as const;
    yield* put(moveMessage({ data: { message, now } }));
    yield* lookFor(now);
  } else {
    const now = { ...message, stage: 'returned' } as const;
    if (isText(message)) yield* put(moveMessage({ data: { message, now } }));
    yield* tellNotSent(message, answer);
  }
}

/**
 * The message stands in the outbox already. One task at a time empties a conversation's part of it, each message
 * after the answer to the one before: requests that travel together may overtake each other.
 */
export function* sendMessage(action: AppAction<NewMessage>) {
  const { side, contactId } = partiesOf(action.data);
  const next = () => select(selectors.app.getNextOutgoingMessage, side, contactId);
  yield* put(done(action));

  const lock = lockFlow(action.module, `${side} ${contactId}`);
  if (!lock) return;
  try {
    for (let message = yield* next(); message; message = yield* next()) {
      try {
        yield* deliver(yield* leave(message));
      } catch (error) {
        // It must hold up neither the message nor those behind it.
        reportError(error);
        const first = yield* next();
        if (first !== message && first?.stage !== 'underWay') continue;
        const endedAt = Date.now();
        const now = { leftAt: endedAt, ...first, stage: 'unheard', givenUpAt: endedAt } as const;
        yield* put(moveMessage({ data: { message: first, now } }));
        yield* fork(askThreadUntilItTells, side, contactId);
      }
    }
  } finally {
    lock.delete();
  }
}
