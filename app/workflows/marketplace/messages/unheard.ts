import { put, select } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import { isText, tellsFrom, withoutArrived } from '../../../model/conversations';
import type { Id, Side } from '../../../model/records/common';
import { selectors } from '../../../selectors/selectors';
import { markInboxStale } from '../inbox';
import { sides } from '../sides';
import { removeLocalPhoto, tellNotSent } from './notSent';

const { dropMessages, moveMessage } = actions.app.messages;

/** What the thread holds has arrived; what it lacks hasn't, once that is too late to come. */
export function* settleUnheard(side: Side, contactId: Id, askedAt: number) {
  // What is under way may stand there ahead of its answer, and look the same.
  const next = yield* select(selectors.app.getNextOutgoingMessage, side, contactId);
  if (next?.stage === 'underWay') return;
  const unheard = yield* select(selectors.app.getUnheardMessages, side, contactId);
  const thread = yield* select((state) => sides[side].getThread(state, contactId));
  const notThere = withoutArrived(unheard, thread);
  const arrived = unheard.filter((message) => !notThere.includes(message));
  const missing = notThere.filter((message) => tellsFrom(message) <= askedAt);
  if (arrived.length) yield* put(dropMessages({ data: { messages: arrived } }));
  for (const message of missing)
    yield* put(moveMessage({ data: { message, now: { ...message, stage: 'returned' } } }));
  for (const message of [...arrived, ...missing]) yield* removeLocalPhoto(message);
  if (arrived.length) yield* markInboxStale();
  // The message box tells of photos.
  const unsent = missing.find(isText);
  if (unsent) yield* tellNotSent(unsent, null);
}
