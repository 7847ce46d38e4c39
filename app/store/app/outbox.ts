import { actionsSettings } from '../../actions/actions';
import type { AppAction } from '../../actions/actionTypes';
import type { SettledMessage } from '../../actions/app/messages';
import {
  draftKey,
  isText,
  type OutgoingMessage,
  type OutgoingText,
  partiesOf,
  type ReturnedText,
  writerOfDraft,
} from '../../model/conversations';
import { createSlice } from '../slice';
import { keepForWriter } from './unsentTexts';

const { messages } = actionsSettings.app;

/** What the member has written and the server doesn't have, in the order of writing. Equal texts are told apart by identity. */
export type Outbox = readonly OutgoingMessage[];

const returned = (text: OutgoingText): ReturnedText => ({ ...text, isReturned: true });

export const outbox = createSlice<Outbox>([], {
  [messages.sendMessage.REQUEST]: (held, { data }: AppAction<OutgoingMessage>) => [...held, { ...data }],
  [messages.settleMessage.REQUEST]: (held, { data: { message, isSent } }: AppAction<SettledMessage>) =>
    !isSent && isText(message)
      ? held.map((other) => (other === message ? returned(message) : other))
      : held.filter((other) => other !== message),
  [messages.takeReturnedTexts.REQUEST]: (held, { data }: AppAction<{ texts: Outbox }>) =>
    held.filter((message) => !data.texts.includes(message)),
  ...keepForWriter((held, mayStay) =>
    restoreOutbox(held).filter((text) => mayStay(partiesOf(text).senderId)),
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
export const restoreOutbox = (stored: Outbox): Outbox => stored.filter(isText).map(returned);
