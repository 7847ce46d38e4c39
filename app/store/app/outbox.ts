import { actionsSettings } from '../../actions/actions';
import type { AppAction } from '../../actions/actionTypes';
import type { LocalPhotoAddress, PickedPhoto } from '../../actions/app/marketplaceData';
import type { SettledMessage } from '../../actions/app/messages';
import {
  type Conversation,
  draftKey,
  isInDoubt,
  isReturned,
  isText,
  type Leaving,
  type OutgoingMessage,
  type OutgoingText,
} from '../../model/conversations';
import type { Id } from '../../model/records/common';
import { createSlice, whenAny } from '../slice';

const { messages, owner, sendMessagePhoto, sitter } = actionsSettings.app;

/** What the member has written and the server doesn't have, in the order of writing. Equal texts are told apart by identity. */
export type Outbox = readonly OutgoingMessage[];

const returned = <Outgoing extends OutgoingMessage>(message: Outgoing) => ({
  ...message,
  isReturned: true as const,
});

function certain({ leftAt: _l, leftAfter: _a, givenUpAt: _g, others: _o, ...message }: OutgoingMessage) {
  return message as OutgoingMessage;
}

/** Of the same conversation, one in doubt is not what has been sent since, however alike the two are. */
function apartFrom(sentId: Id, sent: Conversation, held: OutgoingMessage) {
  const isLikely = isInDoubt(held) && draftKey(held) === draftKey(sent);
  return isLikely ? { ...held, others: [...(held.others ?? []), sentId] } : held;
}

const withoutPhoto = (held: Outbox, photoId: string) =>
  held.filter((message) => isText(message) || isReturned(message) || message.tmpId !== photoId);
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
    { data: { message, ...leaving } }: AppAction<Leaving & { message: OutgoingMessage }>,
  ) => held.map((other) => (other === message ? { ...message, ...leaving } : other)),
  [messages.settleMessage.REQUEST]: (
    held,
    { data: { message, isSent, sentId, givenUpAt } }: AppAction<SettledMessage>,
  ) => {
    const others = held.filter((other) => other !== message);
    if (isSent)
      return sentId === undefined ? others : others.map((other) => apartFrom(sentId, message, other));
    if (!isText(message) && !givenUpAt) return others;
    const unsent = returned(givenUpAt ? { ...message, givenUpAt } : certain(message));
    return held.map((other) => (other === message ? unsent : other));
  },
  [messages.endDoubt.REQUEST]: (
    held,
    { data: { inDoubt, missing } }: AppAction<Record<'inDoubt' | 'missing', Outbox>>,
  ) =>
    held
      .filter((message) => !inDoubt.includes(message) || missing.includes(message))
      .map((message) => (missing.includes(message) ? certain(message) : message)),
  [messages.takeReturnedMessages.REQUEST]: (held, { data }: AppAction<{ messages: Outbox }>) =>
    held.filter((message) => !data.messages.includes(message)),
  ...whenAny([owner.removeLocalPhoto.REQUEST, sitter.removeLocalPhoto.REQUEST], dropPhoto),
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
  },
);

/** A damaged record may hold something else than texts. Earlier versions put the writer's id in front of each key. */
export function restoreMessageDrafts(stored: Readonly<Record<string, string>>) {
  const drafts: Record<string, string> = {};
  for (const [storedKey, text] of Object.entries(stored)) {
    const key = storedKey.split(' ').slice(-2).join(' ');
    if (typeof text === 'string') drafts[key] = key in drafts ? `${drafts[key]}\n\n${text}` : text;
  }
  return drafts;
}

/** After a restart nothing is sent unasked: it may be days old, or have arrived while the app was being closed. */
export const restoreOutbox = (stored: Outbox): Outbox => stored.map(returned);

/** The server takes nothing more from a session that has ended: what is still on its way won't arrive. */
export const outboxAfterSession = (held: Outbox): Outbox =>
  restoreOutbox(held).map((message) => ({ givenUpAt: message.leftAt, ...message }));
