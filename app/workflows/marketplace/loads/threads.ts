import { put, select } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import type { ApiDone, AppAction } from '../../../actions/actionTypes';
import type { ThreadAddress } from '../../../actions/app/marketplaceData';
import { perform } from '../../../actions/requests/perform';
import { isSuccess, request } from '../../../actions/requests/request';
import type { Id, Side } from '../../../model/records/common';
import { selectors } from '../../../selectors/selectors';
import { sides } from '../sides';
import { loadAlone } from './lock';
import { loadPages } from './pages';

const threadRequest = (side: Side, { contactId, shadowUpdate }: ThreadAddress) =>
  sides[side].api.loadConversations({ data: { contactId }, forceReload: true, shadowUpdate });

/**
 * The newest message from which to go on. The member's own that were unread come again: the contact may have read them. A
 * thread of nothing else goes on from its oldest, and so keeps its earlier pages.
 */
const newestLoaded = (side: Side, { contactId }: ThreadAddress) =>
  select((state) => {
    const newest = sides[side].getNewestLoadedMessageId(state, contactId);
    const thread = sides[side].getThread(state, contactId);
    const loaded = newest === undefined ? [] : thread.slice(thread.findIndex(({ id }) => id === newest));
    const known = loaded.find(({ sentBy, isRead }) => sentBy === 'contact' || isRead);
    return (known ?? loaded.slice(1).at(-1))?.id;
  });

/** Goes on from what a load brought: the server doesn't know a local message, and may hold others before an own one. */
function* loadNewerMessages(side: Side, thread: ThreadAddress) {
  const after = yield* newestLoaded(side, thread);
  if (after !== undefined)
    return yield* loadPages(threadRequest(side, thread), { after, orderBy: 'send_date' });
  yield* put(threadRequest(side, thread));
  return true;
}

/** Of a thread that was never loaded it asks for the latest page, and doesn't wait for it. */
export function loadNewConversation(side: Side, action: AppAction<ThreadAddress>) {
  const { contactId } = action.data;
  // A push or a decision may tell of a message that the answer on its way doesn't hold.
  const lookAgain = () => loadNewerMessages(side, { contactId, shadowUpdate: true });
  return loadAlone(action, contactId, loadNewerMessages(side, action.data), lookAgain);
}

/** Whoever loads a thread has read it: dates that had no other news lose their mark. */
export function* clearReadDates(answer: ApiDone<unknown, { contactId?: Id }>) {
  if (!isSuccess(answer)) return;
  const sits = yield* select(selectors.app.getOwnerAssignmentsReadWith, answer.requestData.contactId);
  for (const { id } of sits)
    yield* put(actions.app.owner.clearAssignmentUnreadNotifications({ data: { id } }));
}

export function* refreshConversation(side: Side, action: AppAction<ThreadAddress>) {
  const thread = { contactId: action.data.contactId, shadowUpdate: true };
  const newest = yield* newestLoaded(side, thread);
  if (newest === undefined) yield* request(threadRequest(side, thread));
  else yield* perform(sides[side].app.loadNewConversation({ data: thread }));
}

/** Gives whether the thread has come up to the present. */
export function* catchUpOnThread(side: Side, contactId: Id) {
  const thread = { contactId, shadowUpdate: true };
  const newest = yield* newestLoaded(side, thread);
  return newest === undefined
    ? isSuccess(yield* request(threadRequest(side, thread)))
    : yield* loadNewerMessages(side, thread);
}
