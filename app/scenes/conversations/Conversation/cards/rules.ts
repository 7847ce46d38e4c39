import { isGone } from '../../../../model/applicationGroups';
import { dateBefore, dateSameOrAfter, today } from '../../../../model/dates';
import type { Application } from '../../../../model/records/assignments';
import { isPendingInvitation } from '../../../../selectors/app/applicationCategories';

type Held = Partial<Application>;

const isUndecided = (application: Held) =>
  !isGone(application) &&
  !application.isConfirmed &&
  !application.hasOwnerConfirmed &&
  !application.hasSitterConfirmed;

const hasNoCard = ({ id }: Held, renderedApplications: readonly string[]) =>
  !renderedApplications.includes(String(id));

/** Whether the owner's card of an application message lists it. */
export const isPendingApplication = (application: Held, renderedApplications: readonly string[]) =>
  isUndecided(application) &&
  !dateBefore(application.endDate, Date.now()) &&
  hasNoCard(application, renderedApplications);

/** The same for the sitter's card. */
export const isActiveApplication = (application: Held, renderedApplications: readonly string[]) =>
  isUndecided(application) &&
  hasNoCard(application, renderedApplications) &&
  !(application.isInvited && application.isInvitationAcknowledged) &&
  dateSameOrAfter(application.assignment?.startDate, today());

/** The owner can take an invitation back also when the sit has gone to somebody else. */
export const isOpenForOwner = (application: Held) => isOpenInvitation({ ...application, isConfirmed: false });

export const isOpenInvitation = (application: Held) =>
  isUndecided(application) &&
  !application.isInvitationAcknowledged &&
  !dateBefore(application.endDate, today());

/** Whether the sitter has yet to answer a change of dates. */
export const awaitsDateChangeAnswer = (application: Held) =>
  Boolean(application.hasAssignmentDatesChanged) &&
  !isGone(application) &&
  !isPendingInvitation(application) &&
  !dateBefore(application.endDate, today());
