import { all, call, put, select } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import { isText, tellsFrom, withoutArrived } from '../../../model/conversations';
import type { Id, Side } from '../../../model/records/common';
import { selectors } from '../../../selectors/selectors';
import { markInboxStale } from '../inbox';
import { sides } from '../sides';
import { removeLocalPhoto, tellNotSent } from './notSent';

/** What the thread holds has arrived; what it lacks hasn't, once that is too late to come. */
export function* endDoubts(side: Side, contactId: Id, askedAt: number) {
  // What is under way may stand there ahead of its answer, and look the same.
  if ((yield* select(selectors.app.getNextOutgoingMessage, side, contactId))?.leftAt) return;
  const doubts = yield* select(selectors.app.getMessagesInDoubt, side, contactId);
  const thread = yield* select((state) => sides[side].getThread(state, contactId));
  const notThere = withoutArrived(doubts, thread);
  const missing = notThere.filter((message) => tellsFrom(message) <= askedAt);
  const inDoubt = doubts.filter((message) => missing.includes(message) || !notThere.includes(message));
  if (!inDoubt.length) return;
  yield* put(actions.app.messages.endDoubt({ data: { inDoubt, missing } }));
  yield* all(inDoubt.map((message) => call(removeLocalPhoto, message)));
  if (missing.length < inDoubt.length) yield* markInboxStale();
  // The message box tells of photos.
  const unsent = missing.find(isText);
  if (unsent) yield* tellNotSent(unsent, null);
}
