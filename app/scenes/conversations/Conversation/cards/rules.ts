import { isClosedOrDeleted } from '../../../../model/applicationGroups';
import { dateBefore, dateSameOrAfter, today } from '../../../../model/dates';
import type { Application } from '../../../../model/records/assignments';
import { isPendingInvitation } from '../../../../selectors/app/applicationCategories';

type PartialApplication = Partial<Application>;

const isUndecided = (application: PartialApplication) =>
  !isClosedOrDeleted(application) &&
  !application.isConfirmed &&
  !application.hasOwnerConfirmed &&
  !application.hasSitterConfirmed;

const hasNoStatusCard = ({ id }: PartialApplication, renderedApplications: readonly string[]) =>
  !renderedApplications.includes(String(id));

/** Whether the owner's card of an application message lists the application. */
export const isPendingApplication = (
  application: PartialApplication,
  renderedApplications: readonly string[],
) =>
  isUndecided(application) &&
  !dateBefore(application.endDate, Date.now()) &&
  hasNoStatusCard(application, renderedApplications);

/** Whether the sitter's card of an application message lists the application. */
export const isActiveApplication = (
  application: PartialApplication,
  renderedApplications: readonly string[],
) =>
  isUndecided(application) &&
  hasNoStatusCard(application, renderedApplications) &&
  !(application.isInvited && application.isInvitationAcknowledged) &&
  dateSameOrAfter(application.assignment?.startDate, today());

/** For the owner's card. Unlike `isOpenInvitation`, which is for the sitter's card, it ignores `isConfirmed`. */
export const isCancellableInvitation = (application: PartialApplication) =>
  isOpenInvitation({ ...application, isConfirmed: false });

export const isOpenInvitation = (application: PartialApplication) =>
  isUndecided(application) &&
  !application.isInvitationAcknowledged &&
  !dateBefore(application.endDate, today());

/** Whether the sitter has yet to answer a change of dates. */
export const awaitsDateChangeAnswer = (application: PartialApplication) =>
  Boolean(application.hasAssignmentDatesChanged) &&
  !isClosedOrDeleted(application) &&
  !isPendingInvitation(application) &&
  !dateBefore(application.endDate, today());
