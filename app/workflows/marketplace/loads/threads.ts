import { delay, put, select } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import type { ApiDone, AppAction } from '../../../actions/actionTypes';
import type { ThreadAddress } from '../../../actions/app/marketplaceData';
import { furtherPage, isNewerPage } from '../../../actions/requests/furtherPage';
import { isOutdated } from '../../../actions/requests/latestAnswer';
import { isSuccess, request } from '../../../actions/requests/request';
import { untilLearnt } from '../../../actions/requests/untilLearnt';
import { isAboutContent } from '../../../actions/requests/verdict';
import { tellsFrom } from '../../../model/conversations';
import { LONGEST_PAGE } from '../../../model/lists';
import type { Id, Side } from '../../../model/records/common';
import type { Message } from '../../../model/records/messages';
import { selectors } from '../../../selectors/selectors';
import type { ListReply } from '../../../store/helpers';
import { markInboxStale } from '../inbox';
import { settleUnheard } from '../messages/unheard';
import { sideOfThread, sides } from '../sides';
import { loadAlone, lockFlow } from './lock';
import { getShownConversation } from './shownThread';

type ThreadLoad = ApiDone<ListReply<Message>>;

/** In ms. Somebody waits for what is missing. */
const PAUSE = 10_000;

/**
 * The newest message from which to go on. The member's own that were unread come again: the contact may have read them. A
 * thread of nothing else goes on from its oldest, and so keeps its earlier pages.
 */
const newestLoaded = (side: Side, contactId: Id) =>
  select((state) => {
    const newest = sides[side].getNewestLoadedMessageId(state, contactId);
    const thread = sides[side].getThread(state, contactId);
    const loaded = newest === undefined ? [] : thread.slice(thread.findIndex(({ id }) => id === newest));
    const known = loaded.find(({ sentBy, isRead }) => sentBy === 'contact' || isRead);
    return (known ?? loaded.slice(1).at(-1))?.id;
  });

/** What follows the messages that loads have brought, or the latest page where none has. */
function* nextLoad(side: Side, { contactId, shadowUpdate }: ThreadAddress) {
  const list = sides[side].api.loadConversations({ data: { contactId }, forceReload: true, shadowUpdate });
  const after = yield* newestLoaded(side, contactId);
  const filters = { limit: LONGEST_PAGE, order_by: 'send_date' };
  return after === undefined ? list : furtherPage({ ...list, filters, allPages: true }, after);
}

/** Brings the thread up to date, and gives the answer. */
export function* askThread(side: Side, contactId: Id) {
  return yield* request<ListReply<Message>>(yield* nextLoad(side, { contactId, shadowUpdate: true }));
}

function* loadNewest(side: Side, thread: ThreadAddress) {
  const load = yield* nextLoad(side, thread);
  if (load.data.startingAfter) {
    const answer = yield* request<ListReply<Message>>(load);
    return isSuccess(answer) && !answer.data?.hasMore;
  }
  yield* put(load);
  return true;
}

/** Of a thread that was never loaded it asks for the latest page, and doesn't wait for it. */
export function loadNewConversation(side: Side, action: AppAction<ThreadAddress>) {
  const { data, shadowUpdate } = action;
  return loadAlone(action, data.contactId, loadNewest(side, { shadowUpdate, ...data }));
}

/** Whether the thread has come up to the present, or the server refuses it, and never tells more. */
function hasTold(load: ThreadLoad) {
  const isLatest = isNewerPage(load) ? !load.data?.hasMore : !load.requestData.startingAfter;
  return isLatest && (isSuccess(load) || isAboutContent(load));
}

/**
 * Asks for the thread as soon as the server answers, while a message without an answer waits: until the thread has told,
 * that must stay out of its box, or it might be read twice.
 */
export function* askThreadUntilItTells(side: Side, contactId: Id) {
  const lock = lockFlow('MISSED_THREAD', `${side} ${contactId}`);
  if (!lock) return;
  const unheard = () => select(selectors.app.getUnheardMessages, side, contactId);
  try {
    yield* untilLearnt(function* () {
      const [message] = yield* unheard();
      if (!message) return true;
      const tooEarly = tellsFrom(message) - Date.now();
      if (tooEarly > 0) yield* delay(tooEarly);
      yield* askThread(side, contactId);
      return !(yield* unheard()).length;
    }, PAUSE);
  } finally {
    lock.delete();
  }
}

/** Every load of a thread may tell what has become of messages without an answer. */
export function* readThread(load: ThreadLoad) {
  const { contactId } = load.requestData;
  if (!contactId || isOutdated(load)) return;
  const side = sideOfThread(load);
  const isTold = hasTold(load);
  if (isTold) yield* settleUnheard(side, contactId, load.askedAt);
  // What the inbox names beyond an up-to-date thread was taken back.
  const thread = yield* select((state) => sides[side].getThread(state, contactId));
  const isComplete = yield* select(selectors.app.isThreadComplete, side, contactId);
  if (isTold && thread.length && !isComplete) yield* markInboxStale();
  const unheard = yield* select(selectors.app.getUnheardMessages, side, contactId);
  if (unheard.length) yield* askThreadUntilItTells(side, contactId);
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
  const sits = yield* select(selectors.app.getOwnerAssignmentsReadWith, contactId);
  for (const { id } of sits) yield* put(owner.clearAssignmentUnreadNotifications({ data: { id } }));
}
