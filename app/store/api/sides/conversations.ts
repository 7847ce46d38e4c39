import type { ApiSuccess, AppAction, RequestData } from '../../../actions/actionTypes';
import type { LocalPhotoAddress, PhotoSource } from '../../../actions/app/marketplaceData';
import { isNewerPage } from '../../../actions/requests/furtherPage';
import { eventOf, isAbout } from '../../../model/conversations';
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

export type MessagesAnswer = ApiSuccess<ListReply<Message>>;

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
  const isTold = (event: Message) => page.some((told) => isAbout(told, eventOf(event).application));
  const added = without(results.slice(0, addedHere), idsOf(page)).filter(
    (held) => isWritten(held) || !isTold(held),
  );
  const loaded = without(results.slice(addedHere), idsOf(page));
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
  const isNewer = (held: Message) => isWritten(held) && (held.sendDate ?? '') >= (page[0]?.sendDate ?? '');
  const addedHere = without(thread.results.slice(0, countAddedHere(thread)), idsOf(page));
  const kept = thread.results.filter((held) => held.uploading || (addedHere.includes(held) && isNewer(held)));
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

function joinPage(thread: Thread, answer: MessagesAnswer): Thread {
  const page = withLocalIds(thread, newestFirst(answer));
  const paging = paginationHelper(thread, answer);
  if (!answer.requestData?.startingAfter) return withFirstPage(thread, page, paging);

  const onTheirWay = thread.results.filter(({ uploading }) => uploading);
  const paged = { ...thread, ...paging, count: paging.count + onTheirWay.length };
  if (isNewerPage(answer))
    return page.length ? withNewerPage(paged, page, answer.requestData.startingAfter) : paged;
  const others = without(thread.results, idsOf(page));
  // It may come again, when others have followed it.
  const place = others.findIndex(({ id }) => id === answer.requestData?.startingAfter) + 1 || others.length;
  return { ...paged, results: [...others.slice(0, place), ...page, ...others.slice(place)] };
}

/** Where nobody has counted them, there is one more as long as older pages follow. */
function addPage(thread: Thread, answer: MessagesAnswer): Thread {
  const next = joinPage(thread, answer);
  const { count, hasMore } = answer.data ?? {};
  if (count != null) return next;
  const held = next.results.length;
  const known = isNewerPage(answer) ? thread.count + held - thread.results.length : held + (hasMore ? 1 : 0);
  return { ...next, count: known };
}

const withMessages = (thread: Thread, results: readonly Message[]): Thread => ({
  ...thread,
  count: thread.count + results.length - thread.results.length,
  results,
});

/** One that a load has brought already keeps its place: the contact may have answered it. */
function addMessage(thread: Thread, message: Message, localId?: Id) {
  const held = without(thread.results, [localId]);
  const added = localId === undefined ? message : { ...message, localId };
  return withMessages(thread, idsOf(held).includes(message.id) ? held : [added, ...held]);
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

const removePhoto = (thread: Thread, fileId: Id) => withMessages(thread, without(thread.results, [fileId]));

export function createConversations({ api, app, contactKey }: SideRequests) {
  const change = (
    threads: Records<Thread>,
    contact: Id | undefined,
    changeThread: (thread: Thread) => Thread,
  ): Records<Thread> => {
    if (contact === undefined) return threads;
    const held = lookUp(threads, contact);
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
