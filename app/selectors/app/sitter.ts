import { isClosed, isClosedOrDeleted } from '../../model/applicationGroups';
import { dateSameOrAfter, today } from '../../model/dates';
import { lookUp } from '../../model/lookUp';
import { type Application, baseApplication } from '../../model/records/assignments';
import type { Id } from '../../model/records/common';
import type { Listing } from '../../model/records/listings';
import type { RootState } from '../../store/types';
import { getSitterProfile } from '../api/sitter';
import { getSitterApplication, getSitterProfileApplications } from '../api/sitterApplications';
import {
  getSitterProfileCurrentAssignments,
  getSitterProfilePastAssignments,
  getSitterProfileUpcomingAssignments,
} from '../api/sitterSits';
import { noFields, noItems } from '../empty';
import { createSelector } from '../memoised';
import { pick } from '../pick';
import { orderBySentAtMostToLeastRecent } from '../profileRules';
import { isConfirmedByBoth, isPendingInvitation } from './applicationCategories';

// The sitter's drafts.
export const getApplication = (state: RootState, listingId: Id) =>
  lookUp(state.app.sitter.applications, listingId);
export const getFeedback = (state: RootState, assignmentId: Id) =>
  lookUp(state.app.sitter.feedbacks, assignmentId);
export const getReviewReply = (state: RootState, assignmentId: Id) =>
  lookUp(state.app.sitter.reviewReplies, assignmentId);
export const getDeclinedSitConfirmation = (state: RootState, applicationId: Id) =>
  lookUp(state.app.sitter.declinedConfirmation, applicationId);
export const getDeclinedInvitation = (state: RootState, invitationId: Id) =>
  lookUp(state.app.sitter.declinedInvitations, invitationId);
export const getCanceledApplication = (state: RootState, applicationId: Id) =>
  lookUp(state.app.sitter.canceledApplication, applicationId);
export const getDeclinedDateChange = (state: RootState, applicationId: Id) =>
  lookUp(state.app.sitter.declinedDateChange, applicationId);

export const getSitterApplicationForEditing = (state: RootState, applicationId: Id) =>
  pick(getSitterApplication(state, applicationId), baseApplication);

// Selectors of the sitter's list of applications, which may also contain invitations.
const createApplicationsSelector = (isWanted: (application: Application) => boolean) =>
  createSelector([getSitterProfileApplications], (applications) => applications.filter(isWanted));
export const getSitterApplicationsOnly = createApplicationsSelector(
  (application) => !isPendingInvitation(application),
);
/** @public */
export const getSitterApplicationsActiveOnly = createApplicationsSelector(
  (application) =>
    !isPendingInvitation(application) && !(application.isConfirmed && isConfirmedByBoth(application)),
);
/** @public */
export const getSitterApplicationsWithMessages = createApplicationsSelector(({ lastMessage }) =>
  Boolean(lastMessage),
);
/** @public */
export const getSitterActiveApplications = createApplicationsSelector(
  (application) => !isClosed(application) && !application.isConfirmed,
);
/**
 * Invitations that the sitter has acknowledged.
 * @public
 */
export const getSitterNumberOfTimesInvited = (state: RootState) =>
  getSitterApplicationsOnly(state).filter(({ isInvited }) => isInvited).length;

// The day is an argument, because a cached result must not be used on the next day.
const getDay = (_state: RootState, day: number) => day;
const getLiveApplications = createSelector([getSitterProfileApplications, getDay], (applications, day) =>
  applications
    .filter(
      (application) =>
        !application.isConfirmed &&
        !isPendingInvitation(application) &&
        !isClosedOrDeleted(application) &&
        application.assignment &&
        dateSameOrAfter(application.startDate, day),
    )
    .sort((a, b) => (a.startDate ?? '').localeCompare(b.startDate ?? '')),
);
/**
 * Applications that may still lead to a sit, sorted by start date, earliest first. The stored list isn't sorted, because single
 * applications are added behind its pages.
 */
export const getSitterApplicationsActiveNotCancelledDeclinedDeleted = (state: RootState) =>
  getLiveApplications(state, today().getTime());

/** The ids of the owner's listings that the sitter has applied to or was invited to. */
export const getSitterOwnerListingsIds = (state: RootState, ownerId: Id) =>
  lookUp(state.api.sitter.owner.listings, ownerId) ?? noItems;
/** Listings that aren't in the store yet are empty objects. */
export const getSitterOwnerListings = createSelector(
  [(state) => state.api.search.listing, getSitterOwnerListingsIds],
  (listings, ids) => ids.map((id): Partial<Listing> => lookUp(listings, id) ?? noFields),
);

/** The mean of the stars that the sitter gave. Null if there are none. */
export const getSitterAverageFeedbackScore = createSelector([getSitterProfilePastAssignments], (pastSits) => {
  const stars = pastSits.flatMap(({ feedback }) => (feedback ? (feedback.recommended ?? 0) : []));
  return stars.length ? stars.reduce((sum, given) => sum + given) / stars.length : null;
});

export const getSitterHasEverHadAConfirmedAssignment = (state: RootState) =>
  [
    getSitterProfileUpcomingAssignments,
    getSitterProfileCurrentAssignments,
    getSitterProfilePastAssignments,
  ].some((getSits) => getSits(state).length > 0);

/** References that have a text, latest first. */
export const getSitterCompleteReferencesNewestToOldest = createSelector([getSitterProfile], (profile) =>
  (profile?.references ?? []).filter(({ reference }) => reference).sort(orderBySentAtMostToLeastRecent),
);
