import { isClosed } from '../../../../model/applicationGroups';
import { dateSameOrAfter, today } from '../../../../model/dates';
import type { Application } from '../../../../model/records/assignments';
import { isPendingInvitation } from '../../../../selectors/app/applicationCategories';

type Held = Partial<Application>;

/** Nothing is left to decide: it was declined or cancelled, or its dates were deleted. */
export const isGone = (application: Held) =>
  isClosed(application) || Boolean(application.assignment?.isDeleted);

const isUndecided = (application: Held) =>
  !isClosed(application) &&
  !application.isConfirmed &&
  !application.hasOwnerConfirmed &&
  !application.hasSitterConfirmed;

/** Whether the owner's card of an application message lists it. */
export const isPendingApplication = (application: Held, renderedApplications: readonly string[]) =>
  isUndecided(application) && !renderedApplications.includes(String(application.id));

/** The same for the sitter's card. */
export const isActiveApplication = (application: Held, renderedApplications: readonly string[]) =>
  isPendingApplication(application, renderedApplications) &&
  !(application.isInvited && application.isInvitationAcknowledged) &&
  !isGone(application) &&
  dateSameOrAfter(application.assignment?.startDate, today());

/** The owner can take an invitation back also when the sit has gone to somebody else. */
export const isOpenForOwner = (application: Held) => isOpenInvitation({ ...application, isConfirmed: false });

export const isOpenInvitation = (application: Held) =>
  isUndecided(application) && !application.isInvitationAcknowledged && !isGone(application);

/** Whether the sitter has yet to answer a change of dates. */
export const awaitsDateChangeAnswer = (application: Held) =>
  Boolean(application.hasAssignmentDatesChanged) && !isGone(application) && !isPendingInvitation(application);
