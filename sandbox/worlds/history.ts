/*
 * Applies one step in the dealings between an owner and a sitter to the marketplace's records. A
 * table gives for each step the side that acts and the fields that change on the application or on
 * its sit. The step function looks up its row, changes the sit, then the application, both in
 * place, and last adds a status message whose type is the step's own name.
 */
import { calledOff, isInvitation } from '../marketplace/applications';
import { addDays } from '../marketplace/clock';
import { addStatusMessage } from '../marketplace/conversations';
import type { Marketplace } from '../marketplace/marketplace';
import type { Application, Side, Sit } from '../marketplace/records';

interface Effect {
  by: Side;
  change?:
    | Partial<Application>
    | ((marketplace: Marketplace, application: Application) => Partial<Application>);
  changeSit?: (sit: Sit, application: Application) => Partial<Sit>;
}

const deleted: Effect = { by: 'owner', changeSit: () => ({ isDeleted: true }) };

/** The steps of an application or an invitation, by the type of their message. */
const STEPS = {
  'application-confirmed': { by: 'owner', change: { hasOwnerConfirmed: true } },
  'application-declined': { by: 'owner', change: { hasOwnerDeclined: true } },
  'application-cancelled': { by: 'sitter', change: { hasSitterCancelled: true } },
  'sitconfirmation-declined': { by: 'sitter', change: { hasSitterCancelled: true } },
  'assignment-confirmed': {
    by: 'sitter',
    change: { hasSitterConfirmed: true },
    changeSit: (_sit, { profileId }) => ({ profileId }),
  },
  'assignment-unconfirmed': {
    by: 'owner',
    change: calledOff,
    // Frees the sit only if this applicant holds it: with the sit assigned to A, unconfirming B's
    // application changes nothing. The explicit undefined matters, since Object.assign copies it
    // over the old id, whereas an empty object leaves the id alone.
    changeSit: (sit, { profileId }) => (sit.profileId === profileId ? { profileId: undefined } : {}),
  },
  'assignment-finished': { by: 'sitter' },
  'assignment-datechange': { by: 'owner' },
  'datechange-accepted': { by: 'sitter', change: { hasAssignmentDatesChanged: false } },
  'datechange-declined': { by: 'sitter', change: { hasSitterCancelled: true } },
  'invitation-acknowledged': { by: 'sitter', change: { isInvitationAcknowledged: true } },
  'invitation-declined': { by: 'sitter', change: { hasSitterDeclined: true } },
  'invitation-cancelled': { by: 'owner', change: { hasOwnerCancelled: true } },
  'assignment-datedeleted': deleted,
  'assignment-deleted': deleted,
} satisfies Record<string, Effect>;

export type Step = keyof typeof STEPS;

/**
 * The message about changed dates contains old dates that are this many days earlier than the sit's. The sit itself keeps the
 * dates that it was created with.
 */
const DAYS_MOVED = 2;

export const takeStep = (
  marketplace: Marketplace,
  application: Application,
  step: Step,
  options: { sendDate: string; isRead: boolean },
): void => {
  // The annotation widens the row to Effect, so that the optional fields can be read from rows
  // that lack them.
  const { by, change, changeSit }: Effect = STEPS[step];
  const sit = marketplace.sits.get(application.sitId);
  // The sit must exist, because Object.assign throws on an undefined target. A step without
  // changeSit passes undefined as the source, which changes nothing. A change function below
  // already sees the updated sit.
  Object.assign(sit, changeSit?.(sit, application));
  Object.assign(application, typeof change === 'function' ? change(marketplace, application) : change);
  if (step !== 'assignment-datechange') {
    addStatusMessage(marketplace, [application], by, step, options);
    return;
  }
  // Only a plain application is marked here; the mark stays until 'datechange-accepted' clears it.
  // An invitation gets the message alone.
  if (!isInvitation(application)) application.hasAssignmentDatesChanged = true;
  const oldDates = {
    startDate: addDays(sit.startDate, -DAYS_MOVED),
    endDate: addDays(sit.endDate, -DAYS_MOVED),
  };
  addStatusMessage(marketplace, [application], by, step, { ...options, oldDates });
};
