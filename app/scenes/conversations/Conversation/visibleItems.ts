import { eventBodyOf } from '../../../model/conversations';
import type { Message } from '../../../model/records/messages';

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

/**
 * The messages to render. A status card shows the current state of its application, so only the newest status message of
 * each application is kept. `renderedApplications` are the ids of these applications.
 */
export function getVisibleItems(messages: readonly Message[]) {
  const rendered = new Set<string>();
  const items = messages.filter((message) => {
    const application = isStatusMessage(message) && eventBodyOf(message).application;
    if (!application) return true;
    const id = String(application.id);
    const isNewest = !rendered.has(id);
    rendered.add(id);
    return isNewest;
  });
  return { items, renderedApplications: [...rendered] };
}
