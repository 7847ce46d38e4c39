import type { ApiSuccess, AppAction, RequestData } from '../../../actions/actionTypes';
import type { LocalPhotoIds, PhotoSource } from '../../../actions/app/marketplaceData';
import { isNewerPage } from '../../../actions/requests/nextPage';
import { eventBodyOf, isAboutApplication } from '../../../model/conversations';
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

/** The messages with one contact, newest first. `count` includes messages that only this phone has so far. */
interface Thread extends Paging {
  results: readonly Message[];
  /**
   * The newest message that was loaded. Newer messages in `results` were added on this phone. The server may have further
   * messages between these.
   */
  newestLoadedId?: Id;
}

/** Threads by the id of the contact. */
export const initialState: Records<Thread> = {};

export type MessagesSuccess = ApiSuccess<ListReply<Message>>;

export function newestFirst(action: MessagesSuccess): readonly Message[] {
  const messages = action.data?.results ?? [];
  return isNewerPage(action) ? [...messages].reverse() : messages;
}

/**
 * Removes the messages with the given ids. Call it also before messages are added, because a sent message may arrive twice: in
 * the reply to its request, and in a page that was in flight.
 */
function withoutMessages(messages: readonly Message[], ids: readonly (Id | undefined)[]) {
  const removed = new Set(ids);
  return messages.filter(({ id }) => !removed.has(id));
}

const isWritten = ({ type }: Message) => type === 'message' || type === 'message-photo';

/** The number of messages that were added on this phone after the newest loaded one. */
const countAddedHere = ({ results, newestLoadedId }: Thread) =>
  newestLoadedId === undefined
    ? results.length
    : Math.max(
        results.findIndex(({ id }) => id === newestLoadedId),
        0,
      );

/**
 * Merges a page of newer messages. Messages that were added on this phone and aren't in the page are newer than it. An event
 * that was shown before the server had sent it is removed if the page contains the server's event. If another page was
 * requested with the same cursor and has arrived first, its newer messages stay in front of this page.
 */
function withNewerPage(thread: Thread, page: readonly Message[], after: Id | undefined): Thread {
  const { results } = thread;
  const addedHere = countAddedHere(thread);
  const isInPage = (event: Message) =>
    page.some((loadedEvent) => isAboutApplication(loadedEvent, eventBodyOf(event).application));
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

/**
 * Merges the newest page. It may arrive late, so if it overlaps with the loaded messages, the newer and older ones stay. Otherwise
 * it replaces them, because there may be unknown messages in between. Photos in upload, and messages sent from this phone that
 * are newer than the page, stay in front of it in any case.
 */
function withFirstPage(thread: Thread, page: readonly Message[], paging: Paging): Thread {
  const isNewer = (stored: Message) =>
    isWritten(stored) && (stored.sendDate ?? '') >= (page[0]?.sendDate ?? '');
  const addedCount = countAddedHere(thread);
  const addedHere = withoutMessages(thread.results.slice(0, addedCount), idsOf(page));
  const kept = thread.results.filter(
    (stored) => stored.uploading || (addedHere.includes(stored) && isNewer(stored)),
  );
  const loaded = thread.results.slice(addedCount);
  const idsInPage = new Set(idsOf(page));
  const overlap = loaded.flatMap(({ id }, place) => (idsInPage.has(id) ? place : []));
  const newer = loaded.slice(0, overlap[0] ?? 0);
  const older = loaded.slice((overlap.at(-1) ?? loaded.length) + 1);
  return {
    ...thread,
    ...paging,
    count: paging.count + kept.length + newer.length,
    results: [...kept, ...newer, ...page, ...older],
    newestLoadedId: (newer[0] ?? page[0])?.id,
  };
}

/** Copies `localId` from the stored messages, because the server doesn't know the ids that photos had on this phone. */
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
  // A page of older messages may be loaded twice. Then it returns to its place, which may no longer be the end. It is ignored if a
  // first page has replaced the messages after which it was requested, because others may be missing in between.
  const place = others.findIndex(({ id }) => id === action.requestData?.startingAfter) + 1;
  if (!place && others.length) return thread;
  return { ...paged, results: [...others.slice(0, place), ...page, ...others.slice(place)] };
}

/**
 * Merges a page into the thread. If the server sends no count, the thread's count is the number of stored messages, plus one as
 * long as there are older pages. Scenes request these while the count is higher than the number of messages.
 */
function addPage(thread: Thread, action: MessagesSuccess): Thread {
  const next = mergeMessagesPage(thread, action);
  const { count, hasMore } = action.data ?? {};
  if (count != null || next === thread) return next;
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

/**
 * Adds a message as the newest one. If a load has brought it already, it keeps its place, because the contact may have replied
 * to it.
 */
function addMessage(thread: Thread, message: Message, localId?: Id) {
  const stored = withoutMessages(thread.results, [localId]);
  const added = localId === undefined ? message : { ...message, localId };
  return withMessages(thread, idsOf(stored).includes(message.id) ? stored : [added, ...stored]);
}

/** Sets the image that is shown while this phone uploads the photo. */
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

    // Shown to the member before the server has replied.
    [app.createConversation.REQUEST]: (threads, { data: message }: AppAction<Message>) =>
      change(threads, message.recipientId, (thread) => addMessage(thread, message)),
    [app.updateUploadPhotoSource.REQUEST]: (threads, { data }: AppAction<PhotoSource>) =>
      change(threads, data[contactKey], (thread) => showPhoto(thread, data.fileId, data.source)),
    [app.removeLocalPhoto.REQUEST]: (threads, { data }: AppAction<LocalPhotoIds>) =>
      change(threads, data.contactId, (thread) => removePhoto(thread, data.fileId)),
  });
}
