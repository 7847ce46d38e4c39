import { all, call, delay, put, race, select, take } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import type { ApiDone } from '../../../actions/actionTypes';
import { furtherPage, isNewerPage } from '../../../actions/requests/furtherPage';
import { isOutdated } from '../../../actions/requests/latestAnswer';
import { isRequestServed } from '../../../actions/requests/renewal';
import { isSuccess, request } from '../../../actions/requests/request';
import { isAboutContent } from '../../../actions/requests/verdict';
import { isText, tellsFrom, withoutArrived } from '../../../model/conversations';
import type { Id, Side } from '../../../model/records/common';
import type { Message } from '../../../model/records/messages';
import { selectors } from '../../../selectors/selectors';
import type { ListReply } from '../../../store/helpers';
import { markInboxStale } from '../inbox';
import { lockFlow } from '../loads/lock';
import { sideOfThread, sides } from '../sides';
import { removeLocalPhoto, tellNotSent } from './notSent';

/** In ms: after this long without any answer the thread is asked again. */
const PATIENCE = 10_000;

type ThreadLoad = ApiDone<ListReply<Message>>;

/** What the thread holds has arrived; what it lacks hasn't, once that is too late to come. */
function* endDoubts(side: Side, contactId: Id, askedAt: number) {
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

function isUpToDate(load: ThreadLoad) {
  const isLastPage = !load.requestData.startingAfter || (isNewerPage(load) && !load.data?.hasMore);
  return isSuccess(load) && !isOutdated(load) && isLastPage;
}

/** A thread that has come up to the present tells of every request without an answer whether it has done its work. */
export function* readThread(load: ThreadLoad) {
  const { contactId } = load.requestData;
  if (!contactId || !isUpToDate(load)) return;
  const side = sideOfThread(load);
  yield* endDoubts(side, contactId, load.askedAt);
  yield* askThreadUntilItTells(side, contactId);
}

/** What it brings is read like any other load of the thread. A page needn't say that it is the last: all come as one. */
export function* askThread(side: Side, contactId: Id) {
  const list = sides[side].api.loadConversations({
    data: { contactId },
    forceReload: true,
    shadowUpdate: true,
    suppressError: true,
  });
  const after = yield* select((state) => sides[side].getNewestLoadedMessageId(state, contactId));
  const filters = { limit: 100, order_by: 'send_date' };
  const load = yield* request(
    after === undefined ? list : furtherPage({ ...list, filters, allPages: true }, after),
  );
  // There is no thread with the contact, or the server never tells of it: what isn't held goes back to its box.
  if (load && isAboutContent(load)) yield* endDoubts(side, contactId, load.askedAt);
}

/** Until the thread has told, a message must stay out of its box: sent from there, it might be read twice. */
export function* askThreadUntilItTells(side: Side, contactId: Id) {
  const next = () => select(selectors.app.getMessagesInDoubt, side, contactId);
  const lock = lockFlow('DOUBTS', `${side} ${contactId}`);
  if (!lock) return;
  try {
    for (let [message] = yield* next(); message; [message] = yield* next()) {
      const tooEarly = tellsFrom(message) - Date.now();
      if (tooEarly > 0) yield* delay(tooEarly);
      else yield* race({ served: take(isRequestServed), later: delay(PATIENCE) });
      yield* askThread(side, contactId);
    }
  } finally {
    lock.delete();
  }
}
