import { eventBodyOf } from '../../../model/conversations';
import { writtenText } from '../../../model/messagePreview';
import type { Message } from '../../../model/records/messages';
import { memoised } from '../../../selectors/memoised';

/** Each of these messages reports what has happened to one application. */
const STATUS_TYPES: ReadonlySet<string | undefined> = new Set([
  'assignment-datechange',
  'datechange-declined',
  'datechange-accepted',
  'assignment-datedeleted',
  'assignment-deleted',
  'assignment-confirmed',
  'assignment-unconfirmed',
  'invitation-declined',
  'invitation-cancelled',
  'application-cancelled',
  'application-declined',
  'sitconfirmation-declined',
  'invitation-acknowledged',
  'application-confirmed',
]);

export const isStatusMessage = ({ type }: Message) => STATUS_TYPES.has(type);

/** Memoised, because a new object would re-render the row. */
const messageOfEvent = memoised(
  (event: Message): Message => ({ ...event, type: 'message', body: writtenText(event.body) }),
);

/**
 * The messages to render. A status card shows the current state of its application, so only the newest status message of
 * each application gets one. The others are left out, but what members wrote with them becomes a normal message.
 * `renderedApplications` are the ids of the applications with a status card.
 */
export function getVisibleItems(messages: readonly Message[]) {
  const rendered = new Set<string>();
  const items = messages.flatMap((message) => {
    const application = isStatusMessage(message) && eventBodyOf(message).application;
    if (!application) return message;
    const id = String(application.id);
    if (rendered.has(id)) return writtenText(message.body) ? messageOfEvent(message) : [];
    rendered.add(id);
    return message;
  });
  return { items, renderedApplications: [...rendered] };
}
