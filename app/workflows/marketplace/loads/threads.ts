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

/** In ms. It is short, because the member is waiting to know whether their message has arrived. */
const LONGEST_RETRY_PAUSE = 10_000;

/**
 * The id of the message after which the thread reloads. It lies before the member's own unread messages, so that these
 * load again: the contact may have read them since. If the thread has only such messages, it is the id of the oldest
 * one, because a reload without a cursor loads only the latest page.
 */
const getReloadCursor = (side: Side, contactId: Id) =>
  select((state) => {
    const newest = sides[side].getNewestLoadedMessageId(state, contactId);
    const thread = sides[side].getThread(state, contactId);
    const loaded = newest === undefined ? [] : thread.slice(thread.findIndex(({ id }) => id === newest));
    const known = loaded.find(({ sentBy, isRead }) => sentBy === 'contact' || isRead);
    return (known ?? loaded.slice(1).at(-1))?.id;
  });

/** Creates the load of the messages after those in the store, or of the latest page if there are none. */
function* createThreadLoad(side: Side, { contactId, shadowUpdate }: ThreadToLoad) {
  const list = sides[side].api.loadConversations({ data: { contactId }, forceReload: true, shadowUpdate });
  const after = yield* getReloadCursor(side, contactId);
  const filters = { limit: MAX_PAGE_SIZE, order_by: 'send_date' };
  return after === undefined ? list : createNextPageLoad({ ...list, filters, allPages: true }, after);
}

/** Loads the thread's new messages without showing progress, and returns the DONE. */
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

/** Loads the thread's new messages. If the thread was never loaded, it requests the latest page and doesn't wait for it. */
export function loadNewConversation(side: Side, action: AppAction<ThreadToLoad>) {
  const { data, shadowUpdate } = action;
  return loadWithLock(action, data.contactId, loadNewerMessages(side, { shadowUpdate, ...data }));
}

/**
 * Whether it is now certain which messages the thread has: the load has reached the latest message, or the server has
 * rejected it for good.
 */
function isFinalReply(load: ThreadLoadDone) {
  const isLatest = isNewerPage(load) ? !load.data?.hasMore : !load.requestData.startingAfter;
  return isLatest && (isSuccess(load) || isFinalRejection(load));
}

/**
 * Reloads the thread until it shows what became of messages whose reply was lost. Until then they don't go back into
 * the message box, because the member could send them a second time.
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

/** Runs after every load of a thread, because it may show whether the messages in doubt have arrived. */
export function* settleAfterThreadLoad(load: ThreadLoadDone) {
  const { contactId } = load.requestData;
  if (!contactId || isReplySuperseded(load)) return;
  const side = sideOfThread(load);
  const isFinal = isFinalReply(load);
  if (isFinal) yield* settleMessagesInDoubt(side, contactId, load.requestedAt);
  // The inbox shows a message that the up-to-date thread lacks. It was deleted, so the inbox must reload.
  const thread = yield* select((state) => sides[side].getThread(state, contactId));
  const isComplete = yield* select(selectors.app.isThreadComplete, side, contactId);
  if (isFinal && thread.length && !isComplete) yield* markInboxStale();
  const inDoubt = yield* select(selectors.app.getMessagesInDoubt, side, contactId);
  if (inDoubt.length) yield* reloadThreadUntilSettled(side, contactId);
}

/**
 * Marks the conversation on screen as read, once all its unread messages have loaded. On the owner's side, this also
 * clears the counts of new messages of the sits that have no other unread message. It runs again for sits that load
 * while the conversation is open.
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
