import { put, select } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import { findMissingMessages, isText, latestArrival } from '../../../model/conversations';
import type { Id, Side } from '../../../model/records/common';
import { selectors } from '../../../selectors/selectors';
import { markInboxStale } from '../inbox';
import { sides } from '../sides';
import { removeLocalPhoto, showNotSentToast } from './notSent';

const { removeFromOutbox, updateOutgoingMessage } = actions.app.messages;

/**
 * Settles messages whose reply was lost. Those that are in the thread have arrived. The others count as not sent once
 * they can no longer arrive (`latestArrival`), and return to the message box. `requestedAt` is when the thread was
 * requested.
 */
export function* settleMessagesInDoubt(side: Side, contactId: Id, requestedAt: number) {
  // A message in flight may already be in the thread, and have the same text as one in doubt. So nothing can be settled
  // until its reply has come.
  const next = yield* select(selectors.app.getNextOutgoingMessage, side, contactId);
  if (next?.stage === 'inFlight') return;
  const inDoubt = yield* select(selectors.app.getMessagesInDoubt, side, contactId);
  const thread = yield* select((state) => sides[side].getThread(state, contactId));
  const notInThread = findMissingMessages(inDoubt, thread);
  const arrived = inDoubt.filter((message) => !notInThread.includes(message));
  const missing = notInThread.filter((message) => latestArrival(message) <= requestedAt);
  if (arrived.length) yield* put(removeFromOutbox({ data: { messages: arrived } }));
  for (const message of missing)
    yield* put(updateOutgoingMessage({ data: { message, updated: { ...message, stage: 'returned' } } }));
  for (const message of [...arrived, ...missing]) yield* removeLocalPhoto(message);
  if (arrived.length) yield* markInboxStale();
  // For photos, the message box shows this toast itself.
  const unsent = missing.find(isText);
  if (unsent) yield* showNotSentToast(unsent, null);
}
