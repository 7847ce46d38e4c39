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

/** The latest message known with each contact; only a flag where a conversation was archived unseen. */
export const initialState: Records<Partial<Message>> = {};

interface WithLastMessage {
  lastMessage?: Partial<Message> | null;
}

const contactOf = ({ sentBy, recipientId, senderId }: Partial<Message>) =>
  sentBy === 'me' ? recipientId : senderId;

/**
 * An older message than the known one comes with a late answer, or by scrolling back through a conversation. Whoever tells
 * the latest of all says when it was asked: what was sent before that, and isn't there, was taken back.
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
    // An answer that was on its way while the message was read.
    const isKnownAsRead = known?.isRead && known.id === lastMessage.id;
    updated.set(contact, isKnownAsRead ? { ...lastMessage, isRead: true } : lastMessage);
  }
  return updated.size ? { ...state, ...Object.fromEntries(updated) } : state;
}

/**
 * The inbox and the archive tell what was read or written elsewhere. Whom they alone know, they keep to themselves; whose latest
 * is known already stays as it is, so that no card is drawn anew.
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
  /** Answers that are a page of sits or applications. */
  pages: readonly string[];
  /** Answers that are one. */
  records: readonly string[];
  /** With whom the message stands that the member has just sent. */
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
