import { combineReducers } from 'redux';
import { actionsSettings, settings } from '../../actions/actions';
import type { ApiSuccess, AppAction } from '../../actions/actionTypes';
import { dateBefore } from '../../model/dates';
import { idsOf } from '../../model/lists';
import { getArchiveMessage } from '../../model/normalisers/messages';
import type { Id, Side } from '../../model/records/common';
import type { ConversationEntry, ServerConversationEntry } from '../../model/records/messages';
import { basePaginatedInitialState, type ListReply, type Records } from '../helpers';
import { type PagedList, pageOf, removeRows, takePage } from '../pagedList';
import { answerFirst, createSlice, whenAny } from '../slice';
import { type ArchiveAnswer, archivedContacts } from './sides/archive';

/** The latest message of each conversation. */
type ConversationList = PagedList & { data: Records<ConversationEntry> };

const noConversations: ConversationList = basePaginatedInitialState;

const conversationOf = ({ membershipType, contactId }: ConversationEntry) => `${membershipType} ${contactId}`;

/** A conversation that has gone on since it was listed comes again, under the id of its new latest message. */
function loadPage(state: ConversationList, answer: ApiSuccess<ListReply<ServerConversationEntry>>) {
  const held = new Map(state.results.map((id) => [conversationOf(state.data[id]), state.data[id]]));
  const entries = (answer.data?.results ?? [])
    .map((entry) => getArchiveMessage(entry))
    .filter((entry) => !dateBefore(entry.sendDate, held.get(conversationOf(entry))?.sendDate));
  const latest = new Map(entries.map((entry) => [conversationOf(entry), entry.id]));
  const isOutdated = (id: Id) => (latest.get(conversationOf(state.data[id])) ?? id) !== id;

  const page = { ...pageOf(answer), ids: idsOf(entries) };
  const list = takePage(removeRows(state, isOutdated), page);
  const data = { ...state.data, ...Object.fromEntries(entries.map((entry) => [entry.id, entry])) };
  return { ...list, data: Object.fromEntries(list.results.map((id) => [id, data[id]])) };
}

/** A conversation leaves its list at once, and joins the other one when that is loaded again. */
const removeContacts =
  (side: Side) =>
  (state: ConversationList, answer: ArchiveAnswer): ConversationList => {
    const contacts = archivedContacts(answer);
    return removeRows(state, (id) => {
      const { membershipType, contactId = '' } = state.data[id];
      return membershipType === side && contacts.includes(contactId);
    });
  };

/** The server has each conversation in one of the two lists: one that a message has brought back leaves the archive. */
function withoutListed(state: ConversationList, { data }: ApiSuccess<ListReply<ServerConversationEntry>>) {
  const entries = (data?.results ?? []).map((entry) => getArchiveMessage(entry));
  const latest = new Map(entries.map((entry) => [conversationOf(entry), entry.sendDate]));
  return removeRows(state, (id) => {
    const held = state.data[id];
    const conversation = conversationOf(held);
    return latest.has(conversation) && !dateBefore(latest.get(conversation), held.sendDate);
  });
}

/** Two members may talk on both sides; a request moves the conversation of its own side alone. */
const whenMoved = (...requests: readonly (keyof typeof settings.owner & keyof typeof settings.sitter)[]) => ({
  ...whenAny(
    requests.map((name) => settings.owner[name].SUCCESS),
    removeContacts('owner'),
  ),
  ...whenAny(
    requests.map((name) => settings.sitter[name].SUCCESS),
    removeContacts('sitter'),
  ),
});

const { app } = actionsSettings;

const slices = combineReducers({
  inbox: createSlice(noConversations, {
    [settings.messages.load.SUCCESS]: loadPage,
    [settings.messages.loadArchived.SUCCESS]: withoutListed,
    ...whenMoved('archiveConversations', 'batchArchiveConversations'),
  }),
  archive: createSlice(noConversations, {
    [settings.messages.loadArchived.SUCCESS]: loadPage,
    [settings.messages.load.SUCCESS]: withoutListed,
    ...whenMoved('unArchiveConversations', 'batchUnArchiveConversations'),
  }),
  // Cleared when the first page is asked for, not when it comes: what happens meanwhile may be missing from it.
  isInboxStale: createSlice<boolean>(false, {
    [app.messages.markInboxStale.REQUEST]: () => true,
    [settings.messages.load.REQUESTED]: (isStale, { action }: ApiSuccess) =>
      isStale && Boolean(action?.data.startingAfter),
  }),
});

type MessagesState = ReturnType<typeof slices>;

/** @public */
export const initialState: MessagesState = {
  inbox: noConversations,
  archive: noConversations,
  isInboxStale: false,
};

/** The contact's latest message, when the member takes part on the given side. */
function markRead(list: ConversationList, side: Side, contactId: Id | undefined): ConversationList {
  const id = list.results.find((entryId) => {
    const entry = list.data[entryId];
    return entry.membershipType === side && entry.senderId === contactId && entry.sentBy !== 'me';
  });
  if (id === undefined || list.data[id].isRead) return list;
  return { ...list, data: { ...list.data, [id]: { ...list.data[id], isRead: true } } };
}

function markConversationRead(state: MessagesState, side: Side, contactId: Id | undefined): MessagesState {
  const inbox = markRead(state.inbox, side, contactId);
  const archive = markRead(state.archive, side, contactId);
  return inbox === state.inbox && archive === state.archive ? state : { ...state, inbox, archive };
}

/** The member's conversations on both sides. */
export const messages = answerFirst<MessagesState>(
  {
    [app.sitter.markConversationAsRead.REQUEST]: (state, { data }: AppAction<{ ownerId: Id }>) =>
      markConversationRead(state, 'sitter', data.ownerId),
    [app.owner.markConversationAsRead.REQUEST]: (state, { data }: AppAction<{ sitterId: Id }>) =>
      markConversationRead(state, 'owner', data.sitterId),
  },
  slices,
);
