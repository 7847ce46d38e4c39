import { combineReducers } from 'redux';
import { actionsSettings, settings } from '../../actions/actions';
import type { ApiSuccess, AppAction } from '../../actions/actionTypes';
import { conversationKey } from '../../model/conversations';
import { dateBefore } from '../../model/dates';
import { idsOf } from '../../model/lists';
import { getArchiveMessage } from '../../model/normalisers/messages';
import type { Id, Side } from '../../model/records/common';
import type { ConversationEntry, ServerConversationEntry } from '../../model/records/messages';
import { basePaginatedInitialState, type ListReply, type Records } from '../helpers';
import { mergePage, type PagedList, pageOf, removeRows } from '../pagedList';
import { createSlice, whenAny, withRootHandlers } from '../slice';
import { type ArchiveSuccess, archivedContacts } from './sides/archive';

/** The latest message of each conversation. */
type ConversationList = PagedList & { data: Records<ConversationEntry> };
type ConversationsSuccess = ApiSuccess<ListReply<ServerConversationEntry>>;

const noConversations: ConversationList = basePaginatedInitialState;

/** A conversation that has gone on since it was listed comes again, under the id of its new latest message. */
function mergeEntries(
  state: ConversationList,
  action: ConversationsSuccess,
  entries: readonly ConversationEntry[],
): ConversationList {
  const latest = new Map(entries.map((entry) => [conversationKey(entry), entry.id]));
  const isOutdated = (id: Id) => (latest.get(conversationKey(state.data[id])) ?? id) !== id;

  const page = { ...pageOf(action), ids: idsOf(entries) };
  const list = mergePage(removeRows(state, isOutdated), page);
  const data = { ...state.data, ...Object.fromEntries(entries.map((entry) => [entry.id, entry])) };
  return { ...list, data: Object.fromEntries(list.results.map((id) => [id, data[id]])) };
}

function withoutEntries(state: ConversationList, entries: readonly ConversationEntry[]) {
  const listed = new Set(entries.map(conversationKey));
  return removeRows(state, (id) => listed.has(conversationKey(state.data[id])));
}

/** A conversation leaves its list at once, and joins the other one when that is loaded again. */
const removeContacts =
  (side: Side) =>
  (state: ConversationList, action: ArchiveSuccess): ConversationList => {
    const contacts = archivedContacts(action);
    return removeRows(state, (id) => {
      const { membershipType, contactId = '' } = state.data[id];
      return membershipType === side && contacts.includes(contactId);
    });
  };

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
    ...whenMoved('archiveConversations', 'batchArchiveConversations'),
  }),
  archive: createSlice(noConversations, {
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

/**
 * The server has each conversation in one of the two lists: one that a message has brought back leaves the archive. Where a
 * later message is held, the answer was on its way meanwhile. A first page is the latest word on its own list: what that
 * holds beyond it was taken back.
 */
const mergeInto =
  (name: 'inbox' | 'archive', other: 'inbox' | 'archive') =>
  (state: MessagesState, action: ConversationsSuccess): MessagesState => {
    const compared = action.requestData?.startingAfter ? [state[other], state[name]] : [state[other]];
    const rows = compared.flatMap(({ results, data }) => results.map((id) => data[id]));
    const storedDates = new Map(rows.map((entry) => [conversationKey(entry), entry.sendDate]));
    const entries = (action.data?.results ?? [])
      .map((entry) => getArchiveMessage(entry))
      .filter((entry) => !dateBefore(entry.sendDate, storedDates.get(conversationKey(entry))));
    return {
      ...state,
      [name]: mergeEntries(state[name], action, entries),
      [other]: withoutEntries(state[other], entries),
    };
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
export const messages = withRootHandlers<MessagesState>(
  {
    [settings.messages.load.SUCCESS]: mergeInto('inbox', 'archive'),
    [settings.messages.loadArchived.SUCCESS]: mergeInto('archive', 'inbox'),
    [app.sitter.markConversationAsRead.REQUEST]: (state, { data }: AppAction<{ ownerId: Id }>) =>
      markConversationRead(state, 'sitter', data.ownerId),
    [app.owner.markConversationAsRead.REQUEST]: (state, { data }: AppAction<{ sitterId: Id }>) =>
      markConversationRead(state, 'owner', data.sitterId),
  },
  slices,
);
