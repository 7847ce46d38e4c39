import { all, call, delay, put, race, select, take } from 'typed-redux-saga';
import { actions, settings } from '../../../actions/actions';
import type { ApiDone } from '../../../actions/actionTypes';
import { furtherPage, isNewerPage } from '../../../actions/requests/furtherPage';
import { isOutdated } from '../../../actions/requests/latestAnswer';
import { isRequestServed } from '../../../actions/requests/renewal';
import { isSuccess, request } from '../../../actions/requests/request';
import { isAboutContent } from '../../../actions/requests/verdict';
import {
  canTellOf,
  draftKey,
  type OutgoingMessage,
  partiesOf,
  withoutArrived,
} from '../../../model/conversations';
import type { Id, Side } from '../../../model/records/common';
import type { Message } from '../../../model/records/messages';
import { selectors } from '../../../selectors/selectors';
import type { ListReply } from '../../../store/helpers';
import { markInboxStale } from '../inbox';
import { lockFlow } from '../loads/lock';
import { sides } from '../sides';
import { removeLocalPhoto } from './notSent';

/** In ms: after this long without any answer the thread is asked again. */
const PATIENCE = 10_000;

const threadOf = (side: Side, contactId: Id) => select((state) => sides[side].getThread(state, contactId));

type ThreadLoad = ApiDone<ListReply<Message>>;

function* endDoubts(side: Side, contactId: Id, askedAt: number, thread: readonly Message[]) {
  const doubts = yield* select(selectors.app.getMessagesInDoubt, side, contactId);
  const inDoubt = doubts.filter((message) => canTellOf(message, askedAt));
  if (!inDoubt.length) return;
  const missing = withoutArrived(inDoubt, thread);
  yield* put(actions.app.messages.endDoubt({ data: { inDoubt, missing } }));
  yield* all(inDoubt.map((message) => call(removeLocalPhoto, message)));
  if (missing.length < inDoubt.length) yield* markInboxStale();
}

function isUpToDate(load: ThreadLoad) {
  const isLastPage = !load.requestData.startingAfter || (isNewerPage(load) && !load.data?.hasMore);
  return isSuccess(load) && !isOutdated(load) && isLastPage;
}

/** A thread that has come up to the present tells of every request without an answer whether it has done its work. */
export function* readThread(load: ThreadLoad) {
  const { contactId } = load.requestData;
  if (!contactId || !isUpToDate(load)) return;
  const side = load.apiAction === settings.owner.loadConversations ? 'owner' : 'sitter';
  yield* endDoubts(side, contactId, load.askedAt, yield* threadOf(side, contactId));
  const [left] = yield* select(selectors.app.getMessagesInDoubt, side, contactId);
  if (left) yield* askThreadUntilItTells(left);
}

/** Tells whether the message has arrived, or nothing when that can't be learnt now. */
export function* askThread(message: OutgoingMessage) {
  const { side, contactId } = partiesOf(message);
  const list = sides[side].api.loadConversations({
    data: { contactId },
    forceReload: true,
    shadowUpdate: true,
    suppressError: true,
  });
  const after = yield* select((state) => sides[side].getNewestLoadedMessageId(state, contactId));
  const filters = { limit: 100, order_by: 'send_date' };
  const load = yield* request<ListReply<Message>>(
    after === undefined ? list : furtherPage({ ...list, filters }, after),
  );
  // Who has no thread with the contact has sent nothing.
  if (load && isAboutContent(load)) yield* endDoubts(side, contactId, load.askedAt, []);
  else if (!load || !isUpToDate(load)) return undefined;
  const isMissing = withoutArrived([message], yield* threadOf(side, contactId)).length > 0;
  return isMissing && !canTellOf(message, load.askedAt) ? undefined : !isMissing;
}

/** Until the thread has told, the message must stay out of its box: sent from there, it might be read twice. */
export function* askThreadUntilItTells(message: OutgoingMessage) {
  const lock = lockFlow('DOUBTS', draftKey(message));
  if (!lock) return;
  try {
    do yield* race({ served: take(isRequestServed), later: delay(PATIENCE) });
    while ((yield* askThread(message)) === undefined);
  } finally {
    lock.delete();
  }
}
