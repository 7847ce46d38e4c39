import { ApiConfig, LOST_REPLY } from '../config/ApiConfig';
import { instant, MINUTE } from './dates';
import type { Id, Side } from './records/common';
import type { ApplicationReference, ConversationEntry, EventBody, Message } from './records/messages';

/** The query of every page of the inbox and of the archive. */
export const CONVERSATIONS_PAGE_FILTERS = { limit: 12, group_by_membership: 1 } as const;

/** A conversation as the params of its scene name it. `contactType` is the other member's side. */
export type Conversation = {
  contactType: Side;
  ownerId: Id;
  sitterId: Id;
  profileId?: Id;
  listingId?: Id;
};

/** The side on which the signed-in member writes, and to whom. Who they are themselves only their account tells. */
export const partiesOf = ({ contactType, ownerId, sitterId }: Conversation) =>
  contactType === 'owner'
    ? ({ side: 'sitter', contactId: String(ownerId) } as const)
    : ({ side: 'owner', contactId: String(sitterId) } as const);

/** The way back from `partiesOf`, with the member's own id. */
export const conversationWith = (side: Side, contactId: Id, memberId: Id) =>
  side === 'owner'
    ? ({ contactType: 'sitter', ownerId: memberId, sitterId: contactId } as const)
    : ({ contactType: 'owner', ownerId: contactId, sitterId: memberId } as const);

export function draftKey(conversation: Conversation) {
  const { side, contactId } = partiesOf(conversation);
  return `${side} ${contactId}`;
}

/** Stays the same as the conversation goes on, whereas the entry takes the id of each new message. */
export const conversationKey = ({ membershipType, contactId }: ConversationEntry) =>
  `${membershipType} ${contactId}`;

/** What a message tells that no member has written. */
export const eventOf = ({ body }: Partial<Message>): EventBody =>
  body && typeof body === 'object' ? body : {};

/** Whether the message tells what has happened to that application. */
export const isAboutApplication = (message: Message, application: ApplicationReference = {}) =>
  application.id !== undefined && String(eventOf(message).application?.id) === String(application.id);

/** The other member wrote it, and the signed-in one hasn't read it yet. */
export const isUnreadMessage = (message: Pick<Message, 'sentBy' | 'isRead'> | null | undefined) =>
  message?.sentBy === 'contact' && !message.isRead;

export type OutgoingText = Conversation & { body: string };

/** `tmpId` is the local message that stands for the photo, `file` where the server has stored it. */
export type OutgoingPhoto = Conversation & { tmpId: string; photoId?: Id; file?: string };

export type NewMessage = OutgoingText | OutgoingPhoto;

/** When a message's request went out: in ms, and behind which message, null for an empty thread. What follows may be it. */
type RequestStart = { requestSentAt: number; newestKnownId?: Id | null };

/**
 * Nothing has told whether it has arrived, and only its thread still can. `requestEndedAt` is when its request ended, in ms;
 * `others` are the server's ids of what the member has sent there since.
 */
type InDoubt = RequestStart & { stage: 'inDoubt'; requestEndedAt?: number; others?: readonly Id[] };

/** Where a message stands that the member has sent. One that is returned wasn't sent, and waits for its message box. */
type Stage =
  { stage: 'uploading' | 'waiting' | 'returned' } | (RequestStart & { stage: 'underWay' }) | InDoubt;

export type OutgoingMessage = NewMessage & Stage;
export type MessageInDoubt = OutgoingMessage & InDoubt;

export const isText = <Message extends NewMessage>(message: Message): message is Message & OutgoingText =>
  'body' in message;
export const isMessageInDoubt = (message: OutgoingMessage): message is MessageInDoubt =>
  message.stage === 'inDoubt';

/** What had left when the app ended, or failed, may have arrived. The rest goes back to its message box. */
export const afterInterruption = (message: OutgoingMessage): OutgoingMessage =>
  message.stage === 'returned' || !('requestSentAt' in message)
    ? { ...message, stage: 'returned' }
    : { ...message, stage: 'inDoubt' };

export function isInConversation(message: Conversation, side: Side, contactId: Id | undefined) {
  const parties = partiesOf(message);
  return parties.side === side && parties.contactId === String(contactId);
}

const BLANKS = /(\s|&(nbsp|#(10|13|160|8239));)+/g;
/** An accent may be a code point of its own. */
const splitCharacters = (text?: string | null) =>
  (text ?? '')
    .normalize('NFC')
    .replace(BLANKS, ' ')
    .trim()
    .match(/&#?\w+;|./gu) ?? [];
const isCharacterReference = (character: string) => /^&./.test(character);

/**
 * Whether the server's text is the one that was sent: it may trim it, and write a letter as a reference, such as "&euml;", which
 * stands for any one.
 */
export function isSameText(one?: string | null, other?: string | null) {
  const [characters, others] = [splitCharacters(one), splitCharacters(other)];
  const isSame = (character: string, place: number) =>
    character === others[place] || isCharacterReference(character) || isCharacterReference(others[place]);
  return characters.length === others.length && characters.every(isSame);
}

/**
 * From when on, in ms, the thread holds the message if it ever will. A request that has failed by itself is over; one that
 * the app has given up, or that has outlasted it, may be on its way for a while.
 */
export function latestArrival({
  requestSentAt,
  requestEndedAt = requestSentAt + ApiConfig.timeout,
}: MessageInDoubt) {
  const hasFailed = requestEndedAt - requestSentAt < LOST_REPLY.shortestTimeout;
  return hasFailed ? requestEndedAt : requestEndedAt + LOST_REPLY.maxProcessing;
}

/** After these an application or invitation stands as before, or none can follow it. Its letter comes further down. */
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

/** Whether these words came with the latest application or invitation for one of the dates, if the messages tell. */
function hasTextArrivedFor(newestFirst: readonly Partial<Message>[], sit: Id, text?: string) {
  const isFor = ({ assignmentId }: ApplicationReference) => String(assignmentId) === String(sit);
  for (const entry of newestFirst) {
    const { applications, application, message } = eventOf(entry);
    if (applications?.some(isFor)) return isSameText(message, text);
    if (application && isFor(application) && !SKIPPED_EVENTS.has(entry.type)) return false;
  }
  return undefined;
}

/** The same for all the dates together: some may have had a letter in other words before these came for the others. */
export function hasTextArrived(newestFirst: readonly Partial<Message>[], sits: readonly Id[], text?: string) {
  const results = sits.map((sit) => hasTextArrivedFor(newestFirst, sit, text));
  return results.includes(undefined) ? undefined : results.includes(true);
}

/** The phone's clock and the server's may differ by this much. */
const MAX_CLOCK_DIFFERENCE = 10 * MINUTE;

/** What the thread, newest first, has received since the message's request went out. */
function receivedSince({ newestKnownId, requestSentAt }: MessageInDoubt, thread: readonly Message[]) {
  const known = thread.findIndex(({ id }) => id === newestKnownId);
  if (known >= 0) return thread.slice(0, known);
  if (newestKnownId === null) return thread;
  return thread.filter(({ sendDate }) => instant(sendDate) > requestSentAt - MAX_CLOCK_DIFFERENCE);
}

/** The part of a stored file's address that a photo's public id repeats; the server may leave out either. */
const fileOf = (address?: string | null) => /media\/.+?(?=\.\w+$|$)/.exec(address ?? '')?.[0];

function isSamePhoto({ type, photo }: Message, { file }: OutgoingPhoto) {
  const [shown, sent] = [fileOf(photo?.publicId), fileOf(file)];
  return type === 'message-photo' && (!shown || !sent || shown === sent);
}

/** Those of the unheard messages that the thread lacks: each message in it accounts for one at most. */
export function findMissingMessages(inDoubt: readonly MessageInDoubt[], thread: readonly Message[]) {
  const counted = new Set<Message>();
  const isCopyOf = (message: MessageInDoubt) => (sent: Message) =>
    sent.sentBy !== 'contact' &&
    !sent.uploading &&
    !counted.has(sent) &&
    !message.others?.includes(sent.id) &&
    (isText(message)
      ? sent.type === 'message' && isSameText(sent.body as string, message.body)
      : isSamePhoto(sent, message));

  return inDoubt.filter((message) => {
    const arrived = receivedSince(message, thread).filter(isCopyOf(message)).at(-1);
    if (arrived) counted.add(arrived);
    return !arrived;
  });
}
