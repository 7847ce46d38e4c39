import { actionsSettings, settings } from '../../actions/actions';
import type { AppAction } from '../../actions/actionTypes';
import type { LocalPhotoAddress, PickedPhoto } from '../../actions/app/marketplaceData';
import type { SettledMessage } from '../../actions/app/messages';
import {
  type Conversation,
  draftKey,
  isBetween,
  isInDoubt,
  isText,
  type OutgoingMessage,
  type OutgoingText,
  partiesOf,
  withoutArrived,
  writerOfDraft,
} from '../../model/conversations';
import type { Id, Side } from '../../model/records/common';
import { isNewerPage, type MessagesAnswer, newestFirst } from '../api/sides/conversations';
import { createSlice, whenAny } from '../slice';
import { keepForWriter } from './unsentTexts';

const { messages, owner, sendMessagePhoto, sitter } = actionsSettings.app;

/** What the member has written and the server doesn't have, in the order of writing. Equal texts are told apart by identity. */
export type Outbox = readonly OutgoingMessage[];

const returned = <Outgoing extends OutgoingMessage>(message: Outgoing) => ({
  ...message,
  isReturned: true as const,
});

function certain({ leftAfter: _doubt, ...message }: OutgoingMessage): OutgoingMessage {
  return message as OutgoingMessage;
}

/** What the thread holds has arrived. Its first page tells of all that is in doubt, a newer one may be followed by more. */
const compareWith = (side: Side) => (held: Outbox, answer: MessagesAnswer) => {
  const { contactId, startingAfter } = answer.requestData ?? {};
  if (startingAfter && !isNewerPage(answer)) return held;
  const inDoubt = held.filter((message) => isInDoubt(message) && isBetween(message, side, contactId));
  if (!inDoubt.length) return held;
  const missing = withoutArrived(inDoubt, newestFirst(answer));
  return held
    .filter((message) => !inDoubt.includes(message) || missing.includes(message))
    .map((message) => (missing.includes(message) && !startingAfter ? certain(message) : message));
};

const withoutPhoto = (held: Outbox, photoId: string) =>
  held.filter((message) => isText(message) || message.tmpId !== photoId);
const dropPhoto = (held: Outbox, { data }: AppAction<LocalPhotoAddress>) => withoutPhoto(held, data.fileId);

export const outbox = createSlice<Outbox>([], {
  [sendMessagePhoto.REQUEST]: (held, { data }: AppAction<PickedPhoto>) => {
    const { contactType, ownerId, sitterId, profileId, listingId, fileId } = data;
    return [...held, { contactType, ownerId, sitterId, profileId, listingId, tmpId: fileId }];
  },
  [messages.sendMessage.REQUEST]: (held, { data }: AppAction<OutgoingMessage>) => [
    ...(isText(data) ? held : withoutPhoto(held, data.tmpId)),
    { ...data },
  ],
  [messages.messageLeaves.REQUEST]: (
    held,
    { data: { message, after } }: AppAction<{ message: OutgoingMessage; after?: Id | null }>,
  ) => held.map((other) => (other === message ? { ...message, leftAfter: after } : other)),
  [messages.settleMessage.REQUEST]: (
    held,
    { data: { message, isSent, isRefused } }: AppAction<SettledMessage>,
  ) =>
    !isSent && isText(message)
      ? held.map((other) => (other === message ? returned(isRefused ? certain(message) : message) : other))
      : held.filter((other) => other !== message),
  [settings.owner.loadConversations.SUCCESS]: compareWith('owner'),
  [settings.sitter.loadConversations.SUCCESS]: compareWith('sitter'),
  [messages.endDoubt.REQUEST]: (held, { data }: AppAction<Conversation>) => {
    const { side, contactId } = partiesOf(data);
    return held.map((message) =>
      isInDoubt(message) && isBetween(message, side, contactId) ? certain(message) : message,
    );
  },
  [messages.takeReturnedMessages.REQUEST]: (held, { data }: AppAction<{ messages: Outbox }>) =>
    held.filter((message) => !data.messages.includes(message)),
  ...whenAny([owner.removeLocalPhoto.REQUEST, sitter.removeLocalPhoto.REQUEST], dropPhoto),
  ...keepForWriter((held, mayStay) =>
    restoreOutbox(held).filter((message) => mayStay(partiesOf(message).senderId)),
  ),
});

/** What stands in the message boxes, by `draftKey`. */
export const messageDrafts = createSlice<Readonly<Record<string, string>>>(
  {},
  {
    [messages.keepText.REQUEST]: (held, { data }: AppAction<OutgoingText>) => {
      const key = draftKey(data);
      const { [key]: _former, ...others } = held;
      return data.body ? { ...others, [key]: data.body } : others;
    },
    ...keepForWriter((held, mayStay) =>
      Object.fromEntries(Object.entries(held).filter(([key]) => mayStay(writerOfDraft(key)))),
    ),
  },
);

/** After a restart nothing is sent unasked: it may be days old, or have arrived while the app was being closed. */
export const restoreOutbox = (stored: Outbox): Outbox => stored.map(returned);
