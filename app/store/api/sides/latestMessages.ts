import { settings } from '../../../actions/actions';
import type { ApiSuccess, AppAction } from '../../../actions/actionTypes';
import { dateBefore, instant } from '../../../model/dates';
import type { Id, Side } from '../../../model/records/common';
import type { Message, ServerConversationEntry } from '../../../model/records/messages';
import type { ListReply, Records } from '../../helpers';
import { createSlice, whenAny } from '../../slice';
import { whenArchived } from './archive';
import { type MessagesAnswer, newestFirst } from './conversations';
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
function fileMessages(held: typeof initialState, records: readonly WithLastMessage[] = [], askedAt = 0) {
  const filed = new Map<Id, Partial<Message>>();
  for (const { lastMessage } of records) {
    const contact = lastMessage && contactOf(lastMessage);
    if (!contact) continue;
    const known = filed.get(contact) ?? held[contact];
    if (dateBefore(lastMessage.sendDate, known?.sendDate) && instant(known?.sendDate) > askedAt) continue;
    // An answer that was on its way while the message was read.
    const isKnownAsRead = known?.isRead && known.id === lastMessage.id;
    filed.set(contact, isKnownAsRead ? { ...lastMessage, isRead: true } : lastMessage);
  }
  return filed.size ? { ...held, ...Object.fromEntries(filed) } : held;
}

/**
 * The inbox and the archive tell what was read or written elsewhere. Whom they alone know, they keep to themselves; whose latest
 * is known already stays as it is, so that no card is drawn anew.
 */
const fileListed =
  (side: Side, isArchived: boolean) =>
  (held: typeof initialState, { data, askedAt }: ApiSuccess<ListReply<ServerConversationEntry>>) => {
    const isNews = (entry: ServerConversationEntry) => {
      const known = held[contactOf(entry) ?? ''];
      return (
        entry.membershipType === side && known?.id && (known.id !== entry.id || known.isRead !== entry.isRead)
      );
    };
    const latest = data?.results
      ?.filter(isNews)
      .map(({ contact, ...message }) => ({ lastMessage: { ...message, isArchived } }));
    return fileMessages(held, latest, askedAt);
  };

interface Sources {
  /** Answers that are a page of sits or applications. */
  pages: readonly string[];
  /** Answers that are one. */
  records: readonly string[];
  /** With whom the message stands that the member has just sent. */
  recipientOf(answer: ApiSuccess<Message & { ownerId?: Id }>): Id | undefined;
}

export const createLatestMessages = (side: SideRequests, { pages, records, recipientOf }: Sources) =>
  createSlice(initialState, {
    ...whenAny(pages, (held, { data }: ApiSuccess<ListReply<WithLastMessage>>) =>
      fileMessages(held, data?.results),
    ),
    ...whenAny(records, (held, { data }: ApiSuccess<WithLastMessage>) => fileMessages(held, data && [data])),
    [side.api.loadConfirmedAssignments.SUCCESS]: (held, { data }: ApiSuccess<ConfirmedSits>) =>
      fileMessages(held, [...(data?.current ?? []), ...(data?.past ?? []), ...(data?.upcoming ?? [])]),
    [side.api.loadConversations.SUCCESS]: (held, answer: MessagesAnswer) =>
      fileMessages(held, [{ lastMessage: newestFirst(answer)[0] }]),
    [settings.messages.load.SUCCESS]: fileListed(side.name, false),
    [settings.messages.loadArchived.SUCCESS]: fileListed(side.name, true),
    [side.api.createConversation.SUCCESS]: (held, answer: ApiSuccess<Message>) => {
      const contact = recipientOf(answer);
      return answer.data && contact ? { ...held, [contact]: answer.data } : held;
    },

    ...whenArchived<typeof initialState>(side, (held, contacts, isArchived) => {
      const changed = contacts.filter((contact) => held[contact]?.isArchived !== isArchived);
      if (!changed.length) return held;
      const marked = changed.map((contact) => [contact, { ...held[contact], isArchived }]);
      return { ...held, ...Object.fromEntries(marked) };
    }),
    [side.app.markConversationAsRead.REQUEST]: (
      held,
      { data }: AppAction<Partial<Record<SideRequests['contactKey'], Id>>>,
    ) => {
      const contact = data[side.contactKey] ?? '';
      const latest = held[contact];
      if (!latest || latest.sentBy === 'me' || latest.isRead) return held;
      return { ...held, [contact]: { ...latest, isRead: true } };
    },
  });
