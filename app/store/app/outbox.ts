import { actionsSettings } from '../../actions/actions';
import type { AppAction } from '../../actions/actionTypes';
import type { LocalPhotoIds, PickedPhoto } from '../../actions/app/marketplaceData';
import {
  draftKey,
  isMessageInDoubt,
  isText,
  type NewMessage,
  type OutgoingMessage,
  type OutgoingText,
  stageAfterRestart,
} from '../../model/conversations';
import { createSlice, whenAny } from '../slice';

const { messages, owner, sendMessagePhoto, sitter } = actionsSettings.app;

/**
 * Messages that the server doesn't have yet, in the order in which they were written. Two may have the same text, so they are
 * compared by identity.
 */
export type Outbox = readonly OutgoingMessage[];

const withoutPhoto = (state: Outbox, photoId: string) =>
  state.filter((message) => isText(message) || message.stage === 'returned' || message.tmpId !== photoId);
const dropPhoto = (state: Outbox, { data }: AppAction<LocalPhotoIds>) => withoutPhoto(state, data.fileId);

export const outbox = createSlice<Outbox>([], {
  [sendMessagePhoto.REQUEST]: (state, { data }: AppAction<PickedPhoto>) => {
    const { contactType, ownerId, sitterId, profileId, listingId, fileId: tmpId } = data;
    return [...state, { contactType, ownerId, sitterId, profileId, listingId, tmpId, stage: 'uploading' }];
  },
  [messages.sendMessage.REQUEST]: (state, { data }: AppAction<NewMessage>) => [
    ...(isText(data) ? state : withoutPhoto(state, data.tmpId)),
    { ...data, stage: 'waiting' },
  ],
  [messages.updateOutgoingMessage.REQUEST]: (
    state,
    { data: { message, updated } }: AppAction<Record<'message' | 'updated', OutgoingMessage>>,
  ) => state.map((other) => (other === message ? updated : other)),
  [messages.removeFromOutbox.REQUEST]: (state, { data }: AppAction<{ messages: Outbox }>) =>
    state.filter((message) => !data.messages.includes(message)),
  ...whenAny([owner.removeLocalPhoto.REQUEST, sitter.removeLocalPhoto.REQUEST], dropPhoto),
});

/** The text in the message box of each conversation, by `draftKey`. */
export const messageDrafts = createSlice<Readonly<Record<string, string>>>(
  {},
  {
    [messages.saveMessageDraft.REQUEST]: (state, { data }: AppAction<OutgoingText>) => {
      const key = draftKey(data);
      const { [key]: _former, ...others } = state;
      return data.body ? { ...others, [key]: data.body } : others;
    },
  },
);

/**
 * Prepares the stored messages after a restart. The app sends none of them by itself, because they may be days old, or may have
 * arrived while the app was being closed.
 */
export const restoreOutbox = (stored: Outbox): Outbox => stored.map(stageAfterRestart);

/**
 * The server rejects requests of a session that has ended. So a message in flight can't arrive later, and its request counts as
 * ended.
 */
export const outboxAfterSession = (state: Outbox): Outbox =>
  restoreOutbox(state).map((message) =>
    isMessageInDoubt(message) ? { requestEndedAt: message.requestSentAt, ...message } : message,
  );
