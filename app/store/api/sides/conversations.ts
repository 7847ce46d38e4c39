import type { ApiSuccess, AppAction, RequestData } from '../../../actions/actionTypes';
import type { LocalPhotoAddress, PhotoSource } from '../../../actions/app/marketplaceData';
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
import type { Side } from './sides';

/** The messages with one contact, newest first. `count` is what the server holds, raised by each message added here. */
interface Thread extends Paging {
  results: readonly Message[];
  /** Up to here the thread has no gap. What stands before it was added on this phone. */
  newestLoadedId?: Id;
}

/** By contact. */
export const initialState: Records<Thread> = {};

export type MessagesAnswer = ApiSuccess<ListReply<Message>>;

/** Pages that continue towards the present come oldest first. */
const isNewerPage = ({ requestData, action }: MessagesAnswer) => {
  const { order_by: order } = (action?.filters ?? {}) as { order_by?: string };
  return Boolean(requestData?.startingAfter) && order === 'send_date';
};

export function newestFirst(answer: MessagesAnswer): readonly Message[] {
  const messages = answer.data?.results ?? [];
  return isNewerPage(answer) ? [...messages].reverse() : messages;
}

/** A message may come twice: as the answer to sending it, and in a page that was on its way meanwhile. */
function without(messages: readonly Message[], ids: readonly (Id | undefined)[]) {
  const removed = new Set(ids);
  return messages.filter(({ id }) => !removed.has(id));
}

const isWritten = ({ type }: Message) => type === 'message' || type === 'message-photo';

/**
 * What the member wrote and the page lacks is newer than the page. An event that was shown ahead of the server gives
 * way to the server's own.
 */
function withNewerPage({ results, newestLoadedId }: Thread, page: readonly Message[]) {
  const addedHere = Math.max(
    results.findIndex(({ id }) => id === newestLoadedId),
    0,
  );
  const ids = page.map(({ id }) => id);
  const added = without(results.slice(0, addedHere), ids);
  const events = added.filter((held) => !isWritten(held) && !page.some(({ type }) => type === held.type));
  return [...added.filter(isWritten), ...page, ...events, ...without(results.slice(addedHere), ids)];
}

function addPage(thread: Thread, answer: MessagesAnswer): Thread {
  const page = newestFirst(answer);
  const paged = { ...thread, ...paginationHelper(thread, answer) };
  if (!answer.requestData?.startingAfter) {
    const onTheirWay = thread.results.filter(({ uploading }) => uploading);
    return { ...paged, results: [...onTheirWay, ...page], newestLoadedId: page[0]?.id };
  }
  if (isNewerPage(answer)) {
    return page.length
      ? { ...paged, results: withNewerPage(thread, page), newestLoadedId: page[0].id }
      : paged;
  }
  const ids = page.map(({ id }) => id);
  return { ...paged, results: [...without(thread.results, ids), ...page] };
}

const addMessage = (thread: Thread, message: Message, placeholder?: Id): Thread => ({
  ...thread,
  count: thread.count + 1,
  results: [message, ...without(thread.results, [message.id, placeholder])],
});

/** The photo as it is shown while this phone sends it. */
function showPhoto(thread: Thread, fileId: Id, source: string): Thread {
  const sent = thread.results.find(
    ({ id, type, uploading }) => id === fileId && type === 'message-photo' && uploading,
  );
  if (!sent) return thread;
  const shown = { ...sent, photo: { ...sent.photo, source } };
  return { ...thread, results: thread.results.map((message) => (message === sent ? shown : message)) };
}

/** `count` stays: a load may have set it since, and one too few would hide the oldest message. */
const removePhoto = (thread: Thread, fileId: Id): Thread => ({
  ...thread,
  results: without(thread.results, [fileId]),
});

export function createConversations({ api, app, contactKey }: Side) {
  const change = (
    threads: Records<Thread>,
    contact: Id | undefined,
    changeThread: (thread: Thread) => Thread,
  ): Records<Thread> => {
    if (contact === undefined) return threads;
    const held = threads[contact];
    const changed = changeThread(held ?? basePaginatedInitialResultListState);
    return changed === held ? threads : { ...threads, [contact]: changed };
  };

  return createSlice(initialState, {
    [api.loadConversations.SUCCESS]: (threads, answer: MessagesAnswer) =>
      change(threads, answer.requestData?.contactId, (thread) => addPage(thread, answer)),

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
    [app.removeLocalPhoto.REQUEST]: (threads, { data }: AppAction<LocalPhotoAddress>) =>
      change(threads, data.contactId, (thread) => removePhoto(thread, data.fileId)),
  });
}
