import { isClosedOrDeleted } from '../../model/applicationGroups';
import { dateAfter, dateSameOrAfter, today } from '../../model/dates';
import { uniqueArray } from '../../model/lists';
import type { Application } from '../../model/records/assignments';
import type { Id } from '../../model/records/common';
import type { RootState } from '../../store/types';
import { getSitterOwnerApplicationsInvitations } from '../api/sitterApplications';
import { createSelector } from '../memoised';
import { categorise, isPendingInvitation, openCategories } from './applicationCategories';

const getSitIds = (applications: readonly Application[]) =>
  uniqueArray(applications.flatMap(({ assignmentId }) => assignmentId ?? []));

const getCategories = createSelector(
  [getSitterOwnerApplicationsInvitations, (_state: RootState, _ownerId: Id, day: number) => day],
  (records, day) => {
    const startsLater = ({ startDate }: Application) => dateAfter(startDate, day);
    // Invitations and confirmations can't be accepted once the sit has begun.
    const categories = categorise(records, day, {
      applications: openCategories.applications,
      invitations: (application) => openCategories.invitations(application) && startsLater(application),
      awaitingConfirmationApplications: (application) =>
        openCategories.awaitingConfirmationApplications(application) && startsLater(application),
      dateChangeConfirmations: (application) =>
        openCategories.dateChangeConfirmations(application) &&
        !isPendingInvitation(application) &&
        startsLater(application),
    });
    const { allApplications } = categories;
    const activeApplications = allApplications.filter((application) => !isClosedOrDeleted(application));
    const unexpiredActiveApplications = activeApplications.filter(({ startDate }) =>
      dateSameOrAfter(startDate, day),
    );
    const declinedApplications = allApplications.filter(({ hasOwnerDeclined }) => hasOwnerDeclined);
    const declinedInvitations = allApplications.filter(({ hasSitterDeclined }) => hasSitterDeclined);
    const hasActiveUnexpiredApplications = unexpiredActiveApplications.length > 0;

    return {
      ...categories,
      activeApplications,
      unexpiredActiveApplications,
      declinedApplications,
      declinedInvitations,
      hasActiveUnexpiredApplications,
      hasActiveApplications:
        hasActiveUnexpiredApplications ||
        categories.hasInvitations ||
        categories.hasUpcomingApplications ||
        categories.hasAwaitingConfirmationApplications ||
        categories.hasDateChangeConfirmations,
      assignmentApplications: getSitIds(categories.applications),
      assignmentInvitations: getSitIds(categories.invitations),
      assignmentAwaitingConfirmationApplications: getSitIds(categories.awaitingConfirmationApplications),
      assignmentDateChangeConfirmations: getSitIds(categories.dateChangeConfirmations),
      assignmentUpcomingApplications: getSitIds(categories.upcomingApplications),
      assignmentPastApplications: getSitIds(categories.pastApplications),
      assignmentDeclinedApplications: getSitIds(declinedApplications),
      assignmentDeclinedInvitations: getSitIds(declinedInvitations),
    };
  },
);
export type SitterApplicationCategories = ReturnType<typeof getCategories>;

/** The applications and invitations between the sitter and one owner, by category as of today. */
export const getSitterOwnerApplicationsByCategories = (
  state: RootState,
  ownerId: Id,
): SitterApplicationCategories => getCategories(state, ownerId, today().getTime());
