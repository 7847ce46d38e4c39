import { ApiConfig, LOST_REPLY } from '../config/ApiConfig';
import { instant, MINUTE } from './dates';
import type { Id, Side } from './records/common';
import type { ApplicationReference, ConversationEntry, EventBody, Message } from './records/messages';

/** The query for every page of the inbox and of the archive. */
export const CONVERSATIONS_PAGE_FILTERS = { limit: 12, group_by_membership: 1 } as const;

/** A conversation, as in the params of its scene. `contactType` is the other member's side. */
export type Conversation = {
  contactType: Side;
  ownerId: Id;
  sitterId: Id;
  profileId?: Id;
  listingId?: Id;
};

/**
 * The side on which the signed-in member writes, and the id of the other member. The signed-in member's own id comes
 * from the account, because the conversation may lack it.
 */
export const partiesOf = ({ contactType, ownerId, sitterId }: Conversation) =>
  contactType === 'owner'
    ? ({ side: 'sitter', contactId: String(ownerId) } as const)
    : ({ side: 'owner', contactId: String(sitterId) } as const);

/** The reverse of `partiesOf`. `memberId` is the signed-in member's id. */
export const conversationWith = (side: Side, contactId: Id, memberId: Id) =>
  side === 'owner'
    ? ({ contactType: 'sitter', ownerId: memberId, sitterId: contactId } as const)
    : ({ contactType: 'owner', ownerId: contactId, sitterId: memberId } as const);

export function draftKey(conversation: Conversation) {
  const { side, contactId } = partiesOf(conversation);
  return `${side} ${contactId}`;
}

/**
 * A key that stays the same while the conversation goes on. The `id` of the entry changes, because it is that of
 * the latest message.
 */
export const conversationKey = ({ membershipType, contactId }: ConversationEntry) =>
  `${membershipType} ${contactId}`;

/** The body of an event. Empty for a message that a member has written. */
export const eventBodyOf = ({ body }: Partial<Message>): EventBody =>
  body && typeof body === 'object' ? body : {};

/** Whether the message is an event about that application. */
export const isAboutApplication = (message: Message, application: ApplicationReference = {}) =>
  application.id !== undefined && String(eventBodyOf(message).application?.id) === String(application.id);

/** Whether the other member wrote the message and the signed-in one hasn't read it yet. */
export const isUnreadMessage = (message: Pick<Message, 'sentBy' | 'isRead'> | null | undefined) =>
  message?.sentBy === 'contact' && !message.isRead;

export type OutgoingText = Conversation & { body: string };

/** `tmpId`: the id of the local message that shows the photo. `file`: where the server has stored the photo. */
export type OutgoingPhoto = Conversation & { tmpId: string; photoId?: Id; file?: string };

export type NewMessage = OutgoingText | OutgoingPhoto;

/**
 * `requestSentAt`: when the message's request was sent, in ms. `newestKnownId`: the newest message known then, null in
 * an empty thread. Only later messages of the thread can be this one.
 */
type RequestStart = { requestSentAt: number; newestKnownId?: Id | null };

/**
 * The reply was lost, so only the thread can show whether the message has arrived. `requestEndedAt`: when its request
 * ended, in ms. `otherMessageIds`: ids of messages that the member has sent since, which can't be this one.
 */
type InDoubt = RequestStart & { stage: 'inDoubt'; requestEndedAt?: number; otherMessageIds?: readonly Id[] };

/** How far an outgoing message has got. `returned`: it wasn't sent, and its text goes back into the message box. */
type Stage =
  { stage: 'uploading' | 'waiting' | 'returned' } | (RequestStart & { stage: 'inFlight' }) | InDoubt;

export type OutgoingMessage = NewMessage & Stage;
export type MessageInDoubt = OutgoingMessage & InDoubt;

export const isText = <Message extends NewMessage>(message: Message): message is Message & OutgoingText =>
  'body' in message;
export const isMessageInDoubt = (message: OutgoingMessage): message is MessageInDoubt =>
  message.stage === 'inDoubt';

/**
 * Returns the message with the stage that it has after a restart or the end of the session. If its request had been sent, the
 * message may have arrived, so it is in doubt. Otherwise its text goes back into the message box.
 */
export const stageAfterRestart = (message: OutgoingMessage): OutgoingMessage =>
  message.stage === 'returned' || !('requestSentAt' in message)
    ? { ...message, stage: 'returned' }
    : { ...message, stage: 'inDoubt' };

export function isInConversation(message: Conversation, side: Side, contactId: Id | undefined) {
  const parties = partiesOf(message);
  return parties.side === side && parties.contactId === String(contactId);
}

const BLANKS = /(\s|&(nbsp|#(10|13|160|8239));)+/g;
/** Normalised, because an accent may be a code point of its own. */
const splitCharacters = (text?: string | null) =>
  (text ?? '')
    .normalize('NFC')
    .replace(BLANKS, ' ')
    .trim()
    .match(/&#?\w+;|./gu) ?? [];
const isCharacterReference = (character: string) => /^&./.test(character);

/**
 * Whether the server's text is the one that was sent. The server may trim it, and write a character as a reference,
 * such as "&euml;". A reference counts as equal to any character.
 */
export function isSameText(one?: string | null, other?: string | null) {
  const [characters, others] = [splitCharacters(one), splitCharacters(other)];
  const isSame = (character: string, place: number) =>
    character === others[place] || isCharacterReference(character) || isCharacterReference(others[place]);
  return characters.length === others.length && characters.every(isSame);
}

/**
 * The last moment at which the message can still arrive, in ms. If its request ended before the shortest timeout, it failed
 * by itself, and the server no longer processes it. Otherwise the server may go on processing it for a while.
 */
export function latestArrival({
  requestSentAt,
  requestEndedAt = requestSentAt + ApiConfig.timeout,
}: MessageInDoubt) {
  const hasFailed = requestEndedAt - requestSentAt < LOST_REPLY.shortestTimeout;
  return hasFailed ? requestEndedAt : requestEndedAt + LOST_REPLY.maxProcessing;
}

/**
 * Events that leave an earlier application or invitation standing, or after which no new one is possible. After such an
 * event, the search for the text goes on to older messages.
 */
const SKIPPED_EVENTS: ReadonlySet<string | undefined> = new Set([
  'assignment-datechange',
  'datechange-accepted',
  'invitation-acknowledged',
  'application-confirmed',
  'assignment-confirmed',
  'assignment-unconfirmed',
  'assignment-datedeleted',
  'assignment-deleted',
]);

/** Whether the latest application or invitation for the dates has this text. Undefined if it isn't among the messages. */
function hasTextArrivedFor(newestFirst: readonly Partial<Message>[], sit: Id, text?: string) {
  const isFor = (about: ApplicationReference | null) => String(about?.assignmentId) === String(sit);
  for (const entry of newestFirst) {
    const { applications, application, message } = eventBodyOf(entry);
    if (applications?.some(isFor)) return isSameText(message, text);
    if (application && isFor(application) && !SKIPPED_EVENTS.has(entry.type)) return false;
  }
  return undefined;
}

/**
 * The same for several dates. One match is enough, because the others may have had an earlier application
 * with another text.
 */
export function hasTextArrived(newestFirst: readonly Partial<Message>[], sits: readonly Id[], text?: string) {
  const results = sits.map((sit) => hasTextArrivedFor(newestFirst, sit, text));
  return results.includes(undefined) ? undefined : results.includes(true);
}

/** The phone's clock and the server's may differ by this much, in ms. */
const MAX_CLOCK_DIFFERENCE = 10 * MINUTE;

/** The messages of the thread that came after the message's request was sent. The newest is first. */
function receivedSince({ newestKnownId, requestSentAt }: MessageInDoubt, thread: readonly Message[]) {
  const known = thread.findIndex(({ id }) => id === newestKnownId);
  if (known >= 0) return thread.slice(0, known);
  if (newestKnownId === null) return thread;
  return thread.filter(({ sendDate }) => instant(sendDate) > requestSentAt - MAX_CLOCK_DIFFERENCE);
}

/** The part that a stored file's path and its photo's public id have in common. Undefined if the server sent no path or id. */
const fileOf = (address?: string | null) => /media\/.+?(?=\.\w+$|$)/.exec(address ?? '')?.[0];

function isSamePhoto({ type, photo }: Message, { file }: OutgoingPhoto) {
  const [shown, sent] = [fileOf(photo?.publicId), fileOf(file)];
  return type === 'message-photo' && (!shown || !sent || shown === sent);
}

/** The messages in doubt that the thread lacks. Each message of the thread can be only one of them. */
export function findMissingMessages(inDoubt: readonly MessageInDoubt[], thread: readonly Message[]) {
  const counted = new Set<Message>();
  const isCopyOf = (message: MessageInDoubt) => (sent: Message) =>
    sent.sentBy !== 'contact' &&
    !sent.uploading &&
    !counted.has(sent) &&
    !message.otherMessageIds?.includes(sent.id) &&
    (isText(message)
      ? sent.type === 'message' && isSameText(sent.body as string, message.body)
      : isSamePhoto(sent, message));

  return inDoubt.filter((message) => {
    const arrived = receivedSince(message, thread).filter(isCopyOf(message)).at(-1);
    if (arrived) counted.add(arrived);
    return !arrived;
  });
}
