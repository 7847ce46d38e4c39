import { isClosedOrDeleted } from '../../model/applicationGroups';
import { isDeletedAssignment } from '../../model/assignments';
import { dateBefore, dateSameOrBefore } from '../../model/dates';
import type { Application } from '../../model/records/assignments';

type Rule = (application: Application) => boolean;

/** An invitation that the sitter has yet to acknowledge. */
export const isPendingInvitation = ({ isInvited, isInvitationAcknowledged }: Partial<Application>) =>
  Boolean(isInvited && !isInvitationAcknowledged);

/** Checks `isConfirmed` too, because the server may keep both confirmations after the sit was called off. */
export const isConfirmedByBoth: Rule = ({ isConfirmed, hasOwnerConfirmed, hasSitterConfirmed }) =>
  Boolean(hasOwnerConfirmed && hasSitterConfirmed) && isConfirmed !== false;

const isUndecided: Rule = (application) =>
  !application.isConfirmed && !isConfirmedByBoth(application) && !isClosedOrDeleted(application);

/** The categories in which a decision is still open, by the owner's rules. Some rules of the sitter are stricter. */
export const openCategories = {
  /** Includes applications whose sit was called off, even if the server has kept the sitter's confirmation or both. */
  applications: (application) =>
    isUndecided(application) &&
    !isPendingInvitation(application) &&
    !application.hasAssignmentDatesChanged &&
    (!application.hasOwnerConfirmed || Boolean(application.hasSitterConfirmed)),
  invitations: (application) => isUndecided(application) && isPendingInvitation(application),
  /** The owner has chosen the sitter, who has yet to agree. */
  awaitingConfirmationApplications: (application) =>
    isUndecided(application) &&
    !application.hasAssignmentDatesChanged &&
    Boolean(application.hasOwnerConfirmed) &&
    !application.hasSitterConfirmed,
  dateChangeConfirmations: (application) =>
    isUndecided(application) && Boolean(application.hasAssignmentDatesChanged),
} satisfies Record<string, Rule>;

/**
 * Sorts the applications and invitations between one owner and one sitter into categories. An application may be in several. A
 * sit that both have agreed to counts as upcoming or past even if its application is cancelled later, but not if the sit was
 * called off or its dates are deleted. It is past if `moment`, in ms, is later than the midnight at which its last day begins.
 */
export function categorise(
  records: readonly Application[],
  moment: number,
  rules: Record<keyof typeof openCategories, Rule> = openCategories,
) {
  const allApplications = [...new Map(records.map((record) => [record.id, record])).values()];
  const agreed = allApplications.filter(
    (application) => isConfirmedByBoth(application) && !isDeletedAssignment(application.assignment),
  );

  // Past dates are left out, because nobody can decide about them any more.
  const ahead = allApplications.filter(({ endDate }) => !dateBefore(endDate, moment));
  const applications = ahead.filter(rules.applications);
  const invitations = ahead.filter(rules.invitations);
  const awaitingConfirmationApplications = ahead.filter(rules.awaitingConfirmationApplications);
  const dateChangeConfirmations = ahead.filter(rules.dateChangeConfirmations);
  const upcomingApplications = agreed.filter(({ endDate }) => dateSameOrBefore(moment, endDate));
  const pastApplications = agreed.filter(({ endDate }) => dateBefore(endDate, moment));

  const flags = {
    hasApplications: applications.length > 0,
    hasInvitations: invitations.length > 0,
    hasAwaitingConfirmationApplications: awaitingConfirmationApplications.length > 0,
    hasDateChangeConfirmations: dateChangeConfirmations.length > 0,
    hasUpcomingApplications: upcomingApplications.length > 0,
    hasPastApplications: pastApplications.length > 0,
  };
  return {
    allApplications,
    applications,
    invitations,
    awaitingConfirmationApplications,
    dateChangeConfirmations,
    upcomingApplications,
    pastApplications,
    ...flags,
    hasNotifications: Object.values(flags).includes(true),
  };
}
