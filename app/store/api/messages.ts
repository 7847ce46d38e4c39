import { combineReducers } from 'redux';
import { actionsSettings, settings } from '../../actions/actions';
import type { ApiSuccess, AppAction } from '../../actions/actionTypes';
import { uniqueArray } from '../../model/lists';
import { getArchiveMessage } from '../../model/normalisers/messages';
import type { Id, Side } from '../../model/records/common';
import type { ConversationEntry, ServerConversationEntry } from '../../model/records/messages';
import { basePaginatedInitialState, type ListReply, type ResourceSlice } from '../helpers';
import { answerFirst, createSlice, whenAny } from '../slice';
import { type ArchiveAnswer, archivedContacts } from './sides/archive';

/** The latest message of each conversation. Its readers go by `count`; `hasMore` stays null. */
type ConversationList = ResourceSlice<ConversationEntry>;

const noConversations: ConversationList = basePaginatedInitialState;

function loadPage(
  state: ConversationList,
  { data, requestData }: ApiSuccess<ListReply<ServerConversationEntry>>,
): ConversationList {
  const entries = (data?.results ?? []).map((entry) => getArchiveMessage(entry));
  const records = Object.fromEntries(entries.map((entry) => [entry.id, entry]));
  const ids = entries.map(({ id }) => id);
  const count = data?.count ?? 0;
  return requestData?.startingAfter
    ? {
        ...state,
        count,
        data: { ...state.data, ...records },
        results: uniqueArray([...state.results, ...ids]),
      }
    : { ...state, count, data: records, results: ids };
}

/** A conversation leaves its list at once, and joins the other one when that is loaded again. */
const removeContacts =
  (side: Side) =>
  (state: ConversationList, answer: ArchiveAnswer): ConversationList => {
    const contacts = archivedContacts(answer);
    const results = state.results.filter((id) => {
      const { membershipType, contactId = '' } = state.data[id];
      return membershipType !== side || !contacts.includes(contactId);
    });
    return results.length === state.results.length ? state : { ...state, results };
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
    [settings.messages.load.SUCCESS]: loadPage,
    ...whenMoved('archiveConversations', 'batchArchiveConversations'),
  }),
  archive: createSlice(noConversations, {
    [settings.messages.loadArchived.SUCCESS]: loadPage,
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
function markRead(list: ConversationList, side: Side, contactId: Id): ConversationList {
  const id = list.results.find((entryId) => {
    const entry = list.data[entryId];
    return entry.membershipType === side && entry.senderId === contactId && entry.sentBy !== 'me';
  });
  if (id === undefined || list.data[id].isRead) return list;
  return { ...list, data: { ...list.data, [id]: { ...list.data[id], isRead: true } } };
}

function markConversationRead(state: MessagesState, side: Side, contactId: Id): MessagesState {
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
