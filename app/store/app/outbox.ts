import { actionsSettings } from '../../actions/actions';
import type { AppAction } from '../../actions/actionTypes';
import type { LocalPhotoAddress, PickedPhoto } from '../../actions/app/marketplaceData';
import {
  cutShort,
  draftKey,
  isText,
  isUnheardMessage,
  type NewMessage,
  type OutgoingMessage,
  type OutgoingText,
} from '../../model/conversations';
import { createSlice, whenAny } from '../slice';

const { messages, owner, sendMessagePhoto, sitter } = actionsSettings.app;

/** What the member has written and the server doesn't have, in the order of writing. Equal texts are told apart by identity. */
export type Outbox = readonly OutgoingMessage[];

const withoutPhoto = (held: Outbox, photoId: string) =>
  held.filter((message) => isText(message) || message.stage === 'returned' || message.tmpId !== photoId);
const dropPhoto = (held: Outbox, { data }: AppAction<LocalPhotoAddress>) => withoutPhoto(held, data.fileId);

export const outbox = createSlice<Outbox>([], {
  [sendMessagePhoto.REQUEST]: (held, { data }: AppAction<PickedPhoto>) => {
    const { contactType, ownerId, sitterId, profileId, listingId, fileId: tmpId } = data;
    return [...held, { contactType, ownerId, sitterId, profileId, listingId, tmpId, stage: 'uploading' }];
  },
  [messages.sendMessage.REQUEST]: (held, { data }: AppAction<NewMessage>) => [
    ...(isText(data) ? held : withoutPhoto(held, data.tmpId)),
    { ...data, stage: 'waiting' },
  ],
  [messages.moveMessage.REQUEST]: (
    held,
    { data: { message, now } }: AppAction<Record<'message' | 'now', OutgoingMessage>>,
  ) => held.map((other) => (other === message ? now : other)),
  [messages.dropMessages.REQUEST]: (held, { data }: AppAction<{ messages: Outbox }>) =>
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

/** After a restart nothing is sent unasked: it may be days old, or have arrived while the app was being closed. */
export const restoreOutbox = (stored: Outbox): Outbox => stored.map(cutShort);

/** The server takes nothing more from a session that has ended: what is still on its way won't arrive. */
export const outboxAfterSession = (held: Outbox): Outbox =>
  restoreOutbox(held).map((message) =>
    isUnheardMessage(message) ? { givenUpAt: message.leftAt, ...message } : message,
  );
