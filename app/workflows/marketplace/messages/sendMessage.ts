import { fork, put, select } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import type { AppAction } from '../../../actions/actionTypes';
import { showToast } from '../../../actions/everyday';
import { inTime } from '../../../actions/requests/inTime';
import { reportError } from '../../../actions/requests/reportError';
import { isSuccess, request } from '../../../actions/requests/request';
import { isUnclear } from '../../../actions/requests/verdict';
import { conversationWith, isText, type OutgoingMessage, partiesOf } from '../../../model/conversations';
import type { Message } from '../../../model/records/messages';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { done } from '../../taskActions';
import { markInboxStale } from '../inbox';
import { lockFlow } from '../loads/lock';
import { askThread, askThreadUntilItTells } from '../loads/threads';
import { sides } from '../sides';
import { tellNotSent } from './notSent';

const { messages } = actions.app;

function* deliver(message: OutgoingMessage) {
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

  const answer = yield* request<Message>(sides[side].api.createConversation({ data, suppressError: true }));
  const isSent = isSuccess(answer);
  const isInDoubt = !isSent && isUnclear(answer ?? {}) && message.leftAt !== undefined;
  const givenUpAt = isInDoubt ? Date.now() : undefined;
  const sentId = answer?.data?.id;
  yield* put(messages.settleMessage({ data: { message, isSent, sentId, givenUpAt } }));
  if (isSent) return yield* markInboxStale();
  if (!isInDoubt) return yield* tellNotSent(message, answer);

  const doubts = () => select(selectors.app.getMessagesInDoubt, side, contactId);
  const doubt = (yield* doubts()).at(-1);
  yield* inTime(() => askThread(side, contactId));
  if (!doubt || !(yield* doubts()).includes(doubt)) return;
  if (isText(message)) yield* put(showToast(texts.toast.messageInDoubt));
  yield* fork(askThreadUntilItTells, side, contactId);
}

/** An error on its way must hold up neither the message nor those behind it. */
function* giveUp(message: OutgoingMessage) {
  const { side, contactId } = partiesOf(message);
  yield* put(messages.settleMessage({ data: { message, isSent: false, givenUpAt: Date.now() } }));
  yield* fork(askThreadUntilItTells, side, contactId);
}

/** Without an answer only what follows in the thread can tell whether it has arrived. Without a network it can't have. */
function* noteLeaving(message: OutgoingMessage) {
  if (!(yield* select(selectors.app.isConnected))) return;
  const { side, contactId } = partiesOf(message);
  const leftAfter = yield* select(selectors.app.getNewestKnownMessageId, side, contactId);
  yield* put(messages.messageLeaves({ data: { message, leftAt: Date.now(), leftAfter } }));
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
      try {
        yield* noteLeaving(message);
        yield* deliver((yield* next()) ?? message);
      } catch (error) {
        reportError(error);
        const first = yield* next();
        if (first && (first === message || first.leftAt)) yield* giveUp(first);
      }
    }
  } finally {
    lock.delete();
  }
}
