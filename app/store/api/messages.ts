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

/** The inbox or the archive. Each entry is the latest message of one conversation. */
type ConversationList = PagedList & { data: Records<ConversationEntry> };
type ConversationsSuccess = ApiSuccess<ListReply<ServerConversationEntry>>;

const noConversations: ConversationList = basePaginatedInitialState;

/**
 * Merges a page into the list. An entry has the id of its conversation's latest message, so a conversation with a new message
 * comes under another id. Its former entry is removed.
 */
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

/**
 * Ends the list once as many conversations are loaded as the server counts, because the `hasMore` of a further page may be
 * missing or wrong. The list then stays complete when conversations are removed, although `count` doesn't change.
 */
function endWhenComplete(list: ConversationList): ConversationList {
  const isAll = list.count > 0 && list.pages !== undefined && list.pages.length >= list.count;
  return isAll ? { ...list, hasMore: false } : list;
}

function withoutEntries(state: ConversationList, entries: readonly ConversationEntry[]) {
  const listed = new Set(entries.map(conversationKey));
  return removeRows(state, (id) => listed.has(conversationKey(state.data[id])));
}

/** Removes conversations that were moved to the other list. They appear there when that list is loaded again. */
const removeMovedConversations =
  (side: Side) =>
  (state: ConversationList, action: ArchiveSuccess): ConversationList => {
    const contacts = archivedContacts(action);
    return removeRows(state, (id) => {
      const { membershipType, contactId = '' } = state.data[id];
      return membershipType === side && contacts.includes(contactId);
    });
  };

/**
 * Two members can have two conversations: in one the signed-in member writes as an owner, in the other as a sitter. A request
 * moves only the one of its own side.
 */
const whenMoved = (...requests: readonly (keyof typeof settings.owner & keyof typeof settings.sitter)[]) => ({
  ...whenAny(
    requests.map((name) => settings.owner[name].SUCCESS),
    removeMovedConversations('owner'),
  ),
  ...whenAny(
    requests.map((name) => settings.sitter[name].SUCCESS),
    removeMovedConversations('sitter'),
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
  // Reset when the first page is requested, not when it arrives, because the page may lack changes that were made while it was
  // in flight.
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
 * Merges a page into its list. The server has each conversation either in the inbox or in the archive, so its entry in the
 * other list is removed. Entries that are older than the stored ones are ignored, because a newer message came while the page
 * was in flight. Only a first page also replaces newer entries of its own list: the server no longer has their messages.
 */
const mergeInto =
  (name: 'inbox' | 'archive', other: 'inbox' | 'archive') =>
  (state: MessagesState, action: ConversationsSuccess): MessagesState => {
    const compared = action.requestData?.startingAfter ? [state[other], state[name]] : [state[other]];
    const rows = compared.flatMap(({ results, data }) => results.map((id) => data[id]));
    const storedDates = new Map(rows.map((entry) => [conversationKey(entry), entry.sendDate]));
    // The reply may be from before the server marked the message as read.
    const isKnownAsRead = (id: Id) => [state.inbox, state.archive].some(({ data }) => data[id]?.isRead);
    const entries = (action.data?.results ?? [])
      .map((entry) => getArchiveMessage(entry))
      .filter((entry) => !dateBefore(entry.sendDate, storedDates.get(conversationKey(entry))))
      .map((entry) => (isKnownAsRead(entry.id) ? { ...entry, isRead: true } : entry));
    return {
      ...state,
      [name]: endWhenComplete(mergeEntries(state[name], action, entries)),
      [other]: withoutEntries(state[other], entries),
    };
  };

/** Marks the contact's latest message as read, in the conversation of the given side. */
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

/** The member's conversations as an owner and as a sitter. */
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
