import { texts } from '../texts/texts';
import { getFormattedDateRange } from './dates';
import type { EventBody, Message } from './records/messages';

const { notification } = texts.scene.conversation;
const { title } = texts.scene.notifications;

/** "%s" stands for the dates. */
const PHRASES = new Map<string | undefined, string>([
  ['message-photo', title['message-photo']],
  ['message-video', title['message-video']],
  ['assignment-application', notification.assignmentApplication],
  ['application-cancelled', notification.applicationCancelled],
  ['application-declined', notification.applicationDeclined],
  ['application-confirmed', notification.applicationConfirmed],
  ['assignment-invitation', notification.assignmentInvitation],
  ['invitation-cancelled', notification.invitationCancelled],
  ['invitation-declined', notification.invitationDeclined],
  ['invitation-acknowledged', notification.invitationAcknowledged],
  ['assignment-datechange', notification.dateChangeMade],
  ['datechange-declined', notification.dateChangeDeclined],
  ['datechange-accepted', notification.dateChangeAccepted],
  ['assignment-datedeleted', notification.dateChangeDateDeleted],
  ['assignment-deleted', notification.dateChangeDateDeleted],
  ['assignment-confirmed', notification.assignmentConfirmed],
  ['assignment-unconfirmed', notification.assignmentUnconfirmed],
  ['sitconfirmation-declined', notification.sitConfirmationDeclined],
  ['assignment-finished', notification.assignmentFinished],
]);

/** The dates at the end of a phrase, with the word or sign in front of them. */
const DATES_AT_THE_END = /( \/| for|,) %s$/;

/** The text that the sender wrote, either as a message or along with an event. */
export const writtenText = (body: Message['body'] | null) =>
  (typeof body === 'string' ? body : body?.message) ?? '';

/** The sits that an event is about. Only an application or an invitation can be about several. */
export function sitsOf(type: string | undefined, { application, applications }: EventBody) {
  const mayCoverSeveral = type === 'assignment-application' || type === 'assignment-invitation';
  const listed = applications?.filter((entry) => entry !== null);
  if (mayCoverSeveral && listed?.length) return listed;
  return application ? [application] : [];
}

const isAboutSits = (body: Message['body'] | null): body is EventBody =>
  typeof body === 'object' && Boolean(body?.application || body?.applications?.length);

type Previewed = Pick<Message, 'type' | 'body'> & {
  /** The contact's membership is not active. */
  isInactive?: boolean;
  /** The contact's account has been removed. */
  isDeleted?: boolean;
};

/** A short text for places that don't show the whole message, such as "Sit agreed / 05 Mar - 12 Mar 2024". */
export function getNotificationMessage({ type, body, isInactive, isDeleted }: Previewed): string {
  if (isDeleted) return texts.text.conversationNoLongerAvailable;
  if (isInactive) return texts.text.thisUserIsInactive;

  const phrase = PHRASES.get(type);
  if (!phrase || !isAboutSits(body)) return writtenText(body);

  const dates = sitsOf(type, body)
    .map(({ startDate, endDate }) => getFormattedDateRange(startDate, endDate))
    .filter(Boolean)
    .join(', ');
  return dates ? texts.format(phrase, dates) : phrase.replace(DATES_AT_THE_END, '');
}
