import { delay, put, select } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import type { ApiDone, AppAction } from '../../../actions/actionTypes';
import type { ThreadToLoad } from '../../../actions/app/marketplaceData';
import { isReplySuperseded } from '../../../actions/requests/latestReply';
import { createNextPageLoad, isNewerPage } from '../../../actions/requests/nextPage';
import { isSuccess, request } from '../../../actions/requests/request';
import { retryWithBackoff } from '../../../actions/requests/retryWithBackoff';
import { isFinalRejection } from '../../../actions/requests/statusCodes';
import { latestArrival } from '../../../model/conversations';
import { MAX_PAGE_SIZE } from '../../../model/lists';
import type { Id, Side } from '../../../model/records/common';
import type { Message } from '../../../model/records/messages';
import { selectors } from '../../../selectors/selectors';
import type { ListReply } from '../../../store/helpers';
import { markInboxStale } from '../inbox';
import { settleMessagesInDoubt } from '../messages/messagesInDoubt';
import { sideOfThread, sides } from '../sides';
import { loadWithLock, lockFlow } from './lock';
import { getShownConversation } from './shownThread';

type ThreadLoadDone = ApiDone<ListReply<Message>>;

/** In ms. Somebody waits for what is missing. */
const LONGEST_RETRY_PAUSE = 10_000;

/**
 * The newest message from which to go on. The member's own that were unread come again: the contact may have read them. A
 * thread of nothing else goes on from its oldest, and so keeps its earlier pages.
 */
const getReloadCursor = (side: Side, contactId: Id) =>
  select((state) => {
    const newest = sides[side].getNewestLoadedMessageId(state, contactId);
    const thread = sides[side].getThread(state, contactId);
    const loaded = newest === undefined ? [] : thread.slice(thread.findIndex(({ id }) => id === newest));
    const known = loaded.find(({ sentBy, isRead }) => sentBy === 'contact' || isRead);
    return (known ?? loaded.slice(1).at(-1))?.id;
  });

/** What follows the messages that loads have brought, or the latest page where none has. */
function* createThreadLoad(side: Side, { contactId, shadowUpdate }: ThreadToLoad) {
  const list = sides[side].api.loadConversations({ data: { contactId }, forceReload: true, shadowUpdate });
  const after = yield* getReloadCursor(side, contactId);
  const filters = { limit: MAX_PAGE_SIZE, order_by: 'send_date' };
  return after === undefined ? list : createNextPageLoad({ ...list, filters, allPages: true }, after);
}

/** Brings the thread up to date, and gives the answer. */
export function* reloadThread(side: Side, contactId: Id) {
  return yield* request<ListReply<Message>>(yield* createThreadLoad(side, { contactId, shadowUpdate: true }));
}

function* loadNewerMessages(side: Side, thread: ThreadToLoad) {
  const load = yield* createThreadLoad(side, thread);
  if (load.data.startingAfter) {
    const done = yield* request<ListReply<Message>>(load);
    return isSuccess(done) && !done.data?.hasMore;
  }
  yield* put(load);
  return true;
}

/** Of a thread that was never loaded it asks for the latest page, and doesn't wait for it. */
export function loadNewConversation(side: Side, action: AppAction<ThreadToLoad>) {
  const { data, shadowUpdate } = action;
  return loadWithLock(action, data.contactId, loadNewerMessages(side, { shadowUpdate, ...data }));
}

/** Whether the thread has come up to the present, or the server refuses it, and never tells more. */
function isFinalReply(load: ThreadLoadDone) {
  const isLatest = isNewerPage(load) ? !load.data?.hasMore : !load.requestData.startingAfter;
  return isLatest && (isSuccess(load) || isFinalRejection(load));
}

/**
 * Asks for the thread as soon as the server answers, while a message without an answer waits: until the thread has told,
 * that must stay out of its box, or it might be read twice.
 */
export function* reloadThreadUntilSettled(side: Side, contactId: Id) {
  const lock = lockFlow('MISSED_THREAD', `${side} ${contactId}`);
  if (!lock) return;
  const getInDoubt = () => select(selectors.app.getMessagesInDoubt, side, contactId);
  try {
    yield* retryWithBackoff(function* () {
      const [message] = yield* getInDoubt();
      if (!message) return true;
      const timeLeft = latestArrival(message) - Date.now();
      if (timeLeft > 0) yield* delay(timeLeft);
      yield* reloadThread(side, contactId);
      return !(yield* getInDoubt()).length;
    }, LONGEST_RETRY_PAUSE);
  } finally {
    lock.delete();
  }
}

/** Every load of a thread may tell what has become of messages without an answer. */
export function* settleAfterThreadLoad(load: ThreadLoadDone) {
  const { contactId } = load.requestData;
  if (!contactId || isReplySuperseded(load)) return;
  const side = sideOfThread(load);
  const isFinal = isFinalReply(load);
  if (isFinal) yield* settleMessagesInDoubt(side, contactId, load.requestedAt);
  // What the inbox names beyond an up-to-date thread was taken back.
  const thread = yield* select((state) => sides[side].getThread(state, contactId));
  const isComplete = yield* select(selectors.app.isThreadComplete, side, contactId);
  if (isFinal && thread.length && !isComplete) yield* markInboxStale();
  const inDoubt = yield* select(selectors.app.getMessagesInDoubt, side, contactId);
  if (inDoubt.length) yield* reloadThreadUntilSettled(side, contactId);
}

/**
 * What the member sees is read, and nothing of a thread that has not come, or came when they had left. The owner's dates
 * lose their mark with it unless they have other news, also those that load while the conversation shows.
 */
export function* markShownAsRead() {
  const shown = yield* getShownConversation();
  if (!shown || !(yield* select(selectors.app.isThreadComplete, shown.side, shown.contactId))) return;
  const { side, contactId } = shown;
  const { owner, sitter } = actions.app;
  if (side === 'sitter') return yield* put(sitter.markConversationAsRead({ data: { ownerId: contactId } }));
  yield* put(owner.markConversationAsRead({ data: { sitterId: contactId } }));
  const sits = yield* select(selectors.app.getOwnerAssignmentsToMarkAsRead, contactId);
  for (const { id } of sits) yield* put(owner.clearAssignmentUnreadNotifications({ data: { id } }));
}
