import type { ApiSuccess, AppAction, RequestData } from '../../../actions/actionTypes';
import type { LocalPhotoIds, PhotoSource } from '../../../actions/app/marketplaceData';
import { isNewerPage } from '../../../actions/requests/nextPage';
import { eventOf, isAboutApplication } from '../../../model/conversations';
import { idsOf } from '../../../model/lists';
import { lookUp } from '../../../model/lookUp';
import type { Id } from '../../../model/records/common';
import type { Message } from '../../../model/records/messages';
import {
  basePaginatedInitialResultListState,
  type ListReply,
  type Paging,
  paginationHelper,
  type Records,
} from '../../helpers';
import { createSlice } from '../../slice';
import type { SideRequests } from './sides';

/** The messages with one contact, newest first. `count` is what the server holds, and what was added here. */
interface Thread extends Paging {
  results: readonly Message[];
  /** Up to here the thread has no gap. What stands before it was added on this phone. */
  newestLoadedId?: Id;
}

/** By contact. */
export const initialState: Records<Thread> = {};

export type MessagesSuccess = ApiSuccess<ListReply<Message>>;

export function newestFirst(action: MessagesSuccess): readonly Message[] {
  const messages = action.data?.results ?? [];
  return isNewerPage(action) ? [...messages].reverse() : messages;
}

/** A message may come twice: as the answer to sending it, and in a page that was on its way meanwhile. */
function withoutMessages(messages: readonly Message[], ids: readonly (Id | undefined)[]) {
  const removed = new Set(ids);
  return messages.filter(({ id }) => !removed.has(id));
}

const isWritten = ({ type }: Message) => type === 'message' || type === 'message-photo';

/** How many of the newest messages no load has brought. */
const countAddedHere = ({ results, newestLoadedId }: Thread) =>
  newestLoadedId === undefined
    ? results.length
    : Math.max(
        results.findIndex(({ id }) => id === newestLoadedId),
        0,
      );

/**
 * What was added here and the page lacks is newer than the page. An event that was shown ahead of the server gives
 * way to the server's own. Behind the same message another page may have come meanwhile, and reached further.
 */
function withNewerPage(thread: Thread, page: readonly Message[], after: Id | undefined): Thread {
  const { results } = thread;
  const addedHere = countAddedHere(thread);
  const isInPage = (event: Message) =>
    page.some((loadedEvent) => isAboutApplication(loadedEvent, eventOf(event).application));
  const added = withoutMessages(results.slice(0, addedHere), idsOf(page)).filter(
    (stored) => isWritten(stored) || !isInPage(stored),
  );
  const loaded = withoutMessages(results.slice(addedHere), idsOf(page));
  const place = Math.max(
    loaded.findIndex(({ id }) => id === after),
    0,
  );
  const newer = loaded.slice(0, place);
  return {
    ...thread,
    results: [...added, ...newer, ...page, ...loaded.slice(place)],
    newestLoadedId: [...newer, ...page][0].id,
  };
}

/** A first page starts the thread anew, behind the photos on their way and the sent messages that have overtaken it. */
function withFirstPage(thread: Thread, page: readonly Message[], paging: Paging): Thread {
  const isNewer = (stored: Message) =>
    isWritten(stored) && (stored.sendDate ?? '') >= (page[0]?.sendDate ?? '');
  const addedHere = withoutMessages(thread.results.slice(0, countAddedHere(thread)), idsOf(page));
  const kept = thread.results.filter(
    (stored) => stored.uploading || (addedHere.includes(stored) && isNewer(stored)),
  );
  const count = paging.count + kept.length;
  return { ...thread, ...paging, count, results: [...kept, ...page], newestLoadedId: page[0]?.id };
}

/** The server knows nothing of the ids that photos had on this phone. */
function withLocalIds({ results }: Thread, page: readonly Message[]) {
  const localIds = new Map(results.map(({ id, localId }) => [id, localId]));
  return page.map((message) => {
    const localId = localIds.get(message.id);
    return localId === undefined ? message : { ...message, localId };
  });
}

function mergeMessagesPage(thread: Thread, action: MessagesSuccess): Thread {
  const page = withLocalIds(thread, newestFirst(action));
  const paging = paginationHelper(thread, action);
  if (!action.requestData?.startingAfter) return withFirstPage(thread, page, paging);

  const uploadingMessages = thread.results.filter(({ uploading }) => uploading);
  const paged = { ...thread, ...paging, count: paging.count + uploadingMessages.length };
  if (isNewerPage(action))
    return page.length ? withNewerPage(paged, page, action.requestData.startingAfter) : paged;
  const others = withoutMessages(thread.results, idsOf(page));
  // It may come again, when others have followed it.
  const place = others.findIndex(({ id }) => id === action.requestData?.startingAfter) + 1 || others.length;
  return { ...paged, results: [...others.slice(0, place), ...page, ...others.slice(place)] };
}

/** Where nobody has counted them, there is one more as long as older pages follow. */
function addPage(thread: Thread, action: MessagesSuccess): Thread {
  const next = mergeMessagesPage(thread, action);
  const { count, hasMore } = action.data ?? {};
  if (count != null) return next;
  const stored = next.results.length;
  const known = isNewerPage(action)
    ? thread.count + stored - thread.results.length
    : stored + (hasMore ? 1 : 0);
  return { ...next, count: known };
}

const withMessages = (thread: Thread, results: readonly Message[]): Thread => ({
  ...thread,
  count: thread.count + results.length - thread.results.length,
  results,
});

/** One that a load has brought already keeps its place: the contact may have answered it. */
function addMessage(thread: Thread, message: Message, localId?: Id) {
  const stored = withoutMessages(thread.results, [localId]);
  const added = localId === undefined ? message : { ...message, localId };
  return withMessages(thread, idsOf(stored).includes(message.id) ? stored : [added, ...stored]);
}

/** The photo as it is shown while this phone sends it. */
function showPhoto(thread: Thread, fileId: Id, source: string): Thread {
  const sent = thread.results.find(
    ({ id, type, uploading }) => id === fileId && type === 'message-photo' && uploading,
  );
  if (!sent) return thread;
  const shown = { ...sent, photo: { ...sent.photo, source } };
  return { ...thread, results: thread.results.map((message) => (message === sent ? shown : message)) };
}

const removePhoto = (thread: Thread, fileId: Id) =>
  withMessages(thread, withoutMessages(thread.results, [fileId]));

export function createConversations({ api, app, contactKey }: SideRequests) {
  const change = (
    threads: Records<Thread>,
    contact: Id | undefined,
    changeThread: (thread: Thread) => Thread,
  ): Records<Thread> => {
    if (contact === undefined) return threads;
    const stored = lookUp(threads, contact);
    const changed = changeThread(stored ?? basePaginatedInitialResultListState);
    return changed === stored ? threads : { ...threads, [contact]: changed };
  };

  return createSlice(initialState, {
    [api.loadConversations.SUCCESS]: (threads, action: MessagesSuccess) =>
      change(threads, action.requestData?.contactId, (thread) => addPage(thread, action)),

    [api.createConversation.SUCCESS]: (
      threads,
      { data: message, requestData }: ApiSuccess<Message, RequestData & { tmpId?: Id }>,
    ) =>
      message
        ? change(threads, requestData?.contactId, (thread) => addMessage(thread, message, requestData?.tmpId))
        : threads,

    // What the member sees before the server has answered.
    [app.createConversation.REQUEST]: (threads, { data: message }: AppAction<Message>) =>
      change(threads, message.recipientId, (thread) => addMessage(thread, message)),
    [app.updateUploadPhotoSource.REQUEST]: (threads, { data }: AppAction<PhotoSource>) =>
      change(threads, data[contactKey], (thread) => showPhoto(thread, data.fileId, data.source)),
    [app.removeLocalPhoto.REQUEST]: (threads, { data }: AppAction<LocalPhotoIds>) =>
      change(threads, data.contactId, (thread) => removePhoto(thread, data.fileId)),
  });
}
