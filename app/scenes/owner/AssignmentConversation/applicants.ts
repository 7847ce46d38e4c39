import { instant } from '../../../model/dates';
import type { Application } from '../../../model/records/assignments';

const sentAt = ({ lastMessage }: Application) =>
  lastMessage ? instant(lastMessage.sendDate) || 0 : Number.MAX_SAFE_INTEGER;

/**
 * Takes a sit's applications, newest first, and returns the newest of each sitter, even if it is closed. Applications
 * without a message come first, the others are sorted by their latest message.
 */
export function newestOfEachSitter(applications: readonly Application[]) {
  const sitters = new Set<string | undefined>();
  const newest = applications.filter(({ sitterId }) => !sitters.has(sitterId) && sitters.add(sitterId));
  return newest.sort((a, b) => sentAt(b) - sentAt(a));
}

/** The state of the dates, as far as a row needs it: whether they have a sitter, and the confirmed application. */
export type DatesState = { hasSitter: boolean; confirmedId?: string | null };

const isDeclined = (one: Partial<Application>) => one.hasOwnerDeclined || one.hasSitterDeclined;
const isCancelled = (one: Partial<Application>) => one.hasOwnerCancelled || one.hasSitterCancelled;

/** The key in `texts.label` of the status that is shown below a row. */
export function statusOf(application: Partial<Application>, { hasSitter, confirmedId }: DatesState) {
  if (!application.sitterIsActive) return null;
  if (isDeclined(application)) return 'declined';
  if (isCancelled(application)) return 'cancelled';
  if (application.isConfirmed && application.id === confirmedId) return 'confirmed';
  if (hasSitter) return null;
  return application.isInvited && !application.isInvitationAcknowledged ? 'invited' : 'applied';
}

export const showsShortlistPin = (application: Partial<Application>, { hasSitter }: DatesState) =>
  Boolean(
    application.isShortlisted &&
      !application.sitterIsRedacted &&
      !hasSitter &&
      (!isDeclined(application) || isCancelled(application)),
  );

/** The conversation with the sitter who has the sit can't be archived. */
export const canArchive = ({ isConfirmed, hasOwnerConfirmed, hasSitterConfirmed }: Partial<Application>) =>
  !(isConfirmed && hasOwnerConfirmed && hasSitterConfirmed);

/** Shortens "3 hours ago" to "3 h ago", for the narrowest phones. */
export const shortenTime = (time: string) =>
  time.replace(/weeks|days|hours|minutes/, (unit) => (unit === 'minutes' ? 'min' : unit[0]));
