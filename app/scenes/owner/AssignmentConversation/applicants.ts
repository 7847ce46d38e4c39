import { instant } from '../../../model/dates';
import type { Application } from '../../../model/records/assignments';

const sentAt = ({ lastMessage }: Application) =>
  lastMessage ? instant(lastMessage.sendDate) || 0 : Number.MAX_SAFE_INTEGER;

/**
 * Takes a sit's applications, the newest first, and keeps each sitter's newest, whatever has become of it. Those
 * without a message lead; the others follow by their latest one.
 */
export function newestOfEachSitter(applications: readonly Application[]) {
  const sitters = new Set<string | undefined>();
  const newest = applications.filter(({ sitterId }) => !sitters.has(sitterId) && sitters.add(sitterId));
  return newest.sort((a, b) => sentAt(b) - sentAt(a));
}

/** What of the dates bears on a row: whether they have their sitter, and through which application. */
export type Outcome = { hasSitter: boolean; confirmedId?: string | null };

const isDeclined = (one: Partial<Application>) => one.hasOwnerDeclined || one.hasSitterDeclined;
const isCancelled = (one: Partial<Application>) => one.hasOwnerCancelled || one.hasSitterCancelled;

/** The label under a row, by its key in `texts.label`. */
export function statusOf(application: Partial<Application>, { hasSitter, confirmedId }: Outcome) {
  if (!application.sitterIsActive) return null;
  if (isDeclined(application)) return 'declined';
  if (isCancelled(application)) return 'cancelled';
  if (application.isConfirmed && application.id === confirmedId) return 'confirmed';
  if (hasSitter) return null;
  return application.isInvited && !application.isInvitationAcknowledged ? 'invited' : 'applied';
}

export const showsShortlistPin = (application: Partial<Application>, { hasSitter }: Outcome) =>
  Boolean(
    application.isShortlisted &&
      !application.sitterIsRedacted &&
      !hasSitter &&
      (!isDeclined(application) || isCancelled(application)),
  );

/** The conversation with the sitter who has the sit stays at hand. */
export const canArchive = ({ isConfirmed, hasOwnerConfirmed, hasSitterConfirmed }: Partial<Application>) =>
  !(isConfirmed && hasOwnerConfirmed && hasSitterConfirmed);

/** "3 hours ago" as "3 h ago", for the narrowest phones. */
export const shortenTime = (time: string) =>
  time.replace(/weeks|days|hours|minutes/, (unit) => (unit === 'minutes' ? 'min' : unit[0]));
