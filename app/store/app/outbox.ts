import { type actions, actionsSettings } from '../../actions/actions';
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
import { createSlice, whenAny } from '../slice';

const { forgetMember, logout, messages } = actionsSettings.app;

const LEAVING = [logout.REQUEST, forgetMember.REQUEST];
type Leaving = ReturnType<typeof actions.app.forgetMember>;

/**
 * No server has a copy of these texts, so they go only with their writer's own logout, or when somebody else signs in:
 * they outlast a session that ends by itself, and a sign-in that never learns whose it is.
 */
const mayStay = (writerId: string, { type, sessionEnded, data: { nextMemberId = writerId } }: Leaving) =>
  type === logout.REQUEST ? sessionEnded === true : writerId === nextMemberId;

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
  ...whenAny(LEAVING, (held, action: Leaving) =>
    restoreOutbox(held).filter((text) => mayStay(partiesOf(text).senderId, action)),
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
    ...whenAny(LEAVING, (held, action: Leaving) =>
      Object.fromEntries(Object.entries(held).filter(([key]) => mayStay(writerOfDraft(key), action))),
    ),
  },
);

/** After a restart nothing is sent unasked: it may be days old, or have arrived while the app was being closed. */
export const restoreOutbox = (stored: Outbox): Outbox => stored.filter(isText).map(returned);
