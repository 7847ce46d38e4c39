import { settings } from '../../../actions/actions';
import type { ApiSuccess, AppAction } from '../../../actions/actionTypes';
import { dateBefore, instant } from '../../../model/dates';
import type { Id, Side } from '../../../model/records/common';
import type { Message, ServerConversationEntry } from '../../../model/records/messages';
import type { ListReply, Records } from '../../helpers';
import { createSlice, whenAny } from '../../slice';
import { whenArchived } from './archive';
import { type MessagesSuccess, newestFirst } from './conversations';
import type { ConfirmedSits, SideRequests } from './sides';

/**
 * The latest known message with each contact. It consists only of `isArchived` if the conversation was archived before any of
 * its messages was loaded.
 */
export const initialState: Records<Partial<Message>> = {};

interface WithLastMessage {
  lastMessage?: Partial<Message> | null;
}

const contactOf = ({ sentBy, recipientId, senderId }: Partial<Message>) =>
  sentBy === 'me' ? recipientId : senderId;

/**
 * Stores each record's last message as the latest one with its contact, unless a newer one is known: late replies and older
 * pages of a conversation contain older messages. The inbox and the archive pass the time of their request. A known message
 * that was sent before that time, but is newer than the one in their reply, no longer exists on the server.
 */
function storeLatestMessages(
  state: typeof initialState,
  records: readonly WithLastMessage[] = [],
  requestedAt = 0,
) {
  const updated = new Map<Id, Partial<Message>>();
  for (const { lastMessage } of records) {
    const contact = lastMessage && contactOf(lastMessage);
    if (!contact) continue;
    const known = updated.get(contact) ?? state[contact];
    if (dateBefore(lastMessage.sendDate, known?.sendDate) && instant(known?.sendDate) > requestedAt) continue;
    // The member has read the message while the reply was in flight.
    const isKnownAsRead = known?.isRead && known.id === lastMessage.id;
    updated.set(contact, isKnownAsRead ? { ...lastMessage, isRead: true } : lastMessage);
  }
  return updated.size ? { ...state, ...Object.fromEntries(updated) } : state;
}

/**
 * Stores the entries of the inbox or the archive as latest messages, because they show which messages were read or sent on
 * other devices. Contacts without a known message are left out. So are unchanged messages, so that nothing re-renders.
 */
const storeListedMessages =
  (side: Side, isArchived: boolean) =>
  (state: typeof initialState, { data, requestedAt }: ApiSuccess<ListReply<ServerConversationEntry>>) => {
    const hasChanged = (entry: ServerConversationEntry) => {
      const known = state[contactOf(entry) ?? ''];
      return (
        entry.membershipType === side && known?.id && (known.id !== entry.id || known.isRead !== entry.isRead)
      );
    };
    const latest = data?.results
      ?.filter(hasChanged)
      .map(({ contact, ...message }) => ({ lastMessage: { ...message, isArchived } }));
    return storeLatestMessages(state, latest, requestedAt);
  };

interface Sources {
  /** SUCCESS types whose reply is a page of sits or applications. */
  pages: readonly string[];
  /** SUCCESS types whose reply is a single sit or application. */
  records: readonly string[];
  /** The contact to whom the member has just sent the message. */
  recipientOf(action: ApiSuccess<Message & { ownerId?: Id }>): Id | undefined;
}

export const createLatestMessages = (side: SideRequests, { pages, records, recipientOf }: Sources) =>
  createSlice(initialState, {
    ...whenAny(pages, (state, { data }: ApiSuccess<ListReply<WithLastMessage>>) =>
      storeLatestMessages(state, data?.results),
    ),
    ...whenAny(records, (state, { data }: ApiSuccess<WithLastMessage>) =>
      storeLatestMessages(state, data && [data]),
    ),
    [side.api.loadConfirmedAssignments.SUCCESS]: (state, { data }: ApiSuccess<ConfirmedSits>) =>
      storeLatestMessages(state, [
        ...(data?.current ?? []),
        ...(data?.past ?? []),
        ...(data?.upcoming ?? []),
      ]),
    [side.api.loadConversations.SUCCESS]: (state, action: MessagesSuccess) =>
      storeLatestMessages(state, [{ lastMessage: newestFirst(action)[0] }]),
    [settings.messages.load.SUCCESS]: storeListedMessages(side.name, false),
    [settings.messages.loadArchived.SUCCESS]: storeListedMessages(side.name, true),
    [side.api.createConversation.SUCCESS]: (state, action: ApiSuccess<Message>) => {
      const contact = recipientOf(action);
      return action.data && contact ? { ...state, [contact]: action.data } : state;
    },

    ...whenArchived<typeof initialState>(side, (state, contacts, isArchived) => {
      const changed = contacts.filter((contact) => state[contact]?.isArchived !== isArchived);
      if (!changed.length) return state;
      const marked = changed.map((contact) => [contact, { ...state[contact], isArchived }]);
      return { ...state, ...Object.fromEntries(marked) };
    }),
    [side.app.markConversationAsRead.REQUEST]: (
      state,
      { data }: AppAction<Partial<Record<SideRequests['contactKey'], Id>>>,
    ) => {
      const contact = data[side.contactKey] ?? '';
      const latest = state[contact];
      if (!latest || latest.sentBy === 'me' || latest.isRead) return state;
      return { ...state, [contact]: { ...latest, isRead: true } };
    },
  });
