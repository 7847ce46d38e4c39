import { isClosed } from '../../model/applicationGroups';
import { lookUp } from '../../model/lookUp';
import { type Application, baseApplication, baseAssignment } from '../../model/records/assignments';
import type { Id } from '../../model/records/common';
import { reviewScore } from '../../model/reviews';
import type { RootState } from '../../store/types';
import {
  getOwnerAssignmentApplications,
  getOwnerOpenAssignmentApplicationsConfirmedActive,
} from '../api/ownerApplications';
import { getOwnerListingPets, getOwnerListings } from '../api/ownerListings';
import { getOwnerAssignment, getOwnerPastAssignments } from '../api/ownerSits';
import { getOwnerSitterMessage } from '../api/ownerSitters';
import { noFields } from '../empty';
import { createSelector } from '../memoised';
import { pick } from '../pick';
import { isPendingInvitation } from './applicationCategories';
import { hasOwnerNewMessage } from './newMessages';

// The owner's drafts.
export const getReview = (state: RootState, assignmentId: Id) =>
  lookUp(state.app.owner.reviews, assignmentId);
export const getFeedbackReply = (state: RootState, assignmentId: Id) =>
  lookUp(state.app.owner.feedbackReplies, assignmentId);
export const getDeclinedApplication = (state: RootState, applicationId: Id) =>
  lookUp(state.app.owner.applications, applicationId);
export const getUnconfirmedApplication = (state: RootState, applicationId: Id) =>
  lookUp(state.app.owner.unconfirmedApplications, applicationId);
export const getDeclinedAssignmentApplication = (state: RootState, assignmentId: Id) =>
  lookUp(state.app.owner.declinedApplications, assignmentId);
export const getCanceledInvitation = (state: RootState, applicationId: Id) =>
  lookUp(state.app.owner.canceledInvitation, applicationId);

type Invitations = RootState['app']['owner']['invitations'][Id];
const noInvitations: Invitations = noFields;
/** The drafts of the owner's invitations to one sitter, by the id of the listing. */
export const getOwnerProfileInvitations = (state: RootState, profileId: Id) =>
  lookUp(state.app.owner.invitations, profileId) ?? noInvitations;
/** Without `listingId`, returns the drafts of the sitter's invitations to all listings. */
export function getOwnerProfileInvitation(state: RootState, profileId: Id): Invitations;
export function getOwnerProfileInvitation(
  state: RootState,
  profileId: Id,
  listingId: Id,
): Invitations[Id] | undefined;
export function getOwnerProfileInvitation(state: RootState, profileId: Id, listingId?: Id) {
  const invitations = getOwnerProfileInvitations(state, profileId);
  return listingId ? lookUp(invitations, listingId) : invitations;
}

/** Null as long as only the sit's applications have been loaded. */
export function getAssignmentForEditing(state: RootState, assignmentId: Id) {
  const sit = lookUp(state.api.owner.assignments.data, assignmentId);
  return sit?.id ? pick(sit, baseAssignment) : null;
}
export function getOwnerApplicationForEditing(state: RootState, applicationId: Id) {
  const application = lookUp(state.api.owner.applications.data, applicationId);
  return application ? pick(application, baseApplication) : null;
}

/** @public */
export const getOwnerFeedbackCount = (state: RootState) =>
  getOwnerPastAssignments(state).filter(({ feedback }) => Object.keys(feedback ?? {}).length > 0).length;
export const getUniquePastSittersCount = (state: RootState) =>
  new Set(getOwnerPastAssignments(state).map(({ profileId }) => profileId)).size;
/** The mean score of the reviews that the owner wrote. Null if there are none. */
export const getOwnerAverageReviewScore = createSelector([getOwnerPastAssignments], (pastSits) => {
  const scores = pastSits.flatMap(({ review }) => (review ? reviewScore(review) : []));
  return scores.length ? scores.reduce((sum, score) => sum + score) / scores.length : null;
});
/** Counts the pets of all listings. */
export const getOwnerPetsCount = (state: RootState) =>
  getOwnerListings(state).flatMap(({ id }) => getOwnerListingPets(state, id)).length;

export const getOwnerHasOneOrMoreApprovedListing = (state: RootState) =>
  getOwnerListings(state).some(({ isApproved }) => isApproved);

export const hasNewMessagesOfSits = createSelector([(state) => state.api.owner.assignments.data], (sits) =>
  Object.values(sits).some(({ newMessagesCount = 0 }) => newMessagesCount > 0),
);
export const hasOwnerNewNotifications = (state: RootState) =>
  hasNewMessagesOfSits(state) || hasOwnerNewMessage(state);

/**
 * Whether the latest message with the sit's sitter, or with anyone who applied, is unread. It may also be the owner's own
 * message.
 * @public
 */
export const hasOwnerAssignmentNewMessage = (state: RootState, assignmentId: Id) =>
  [getOwnerAssignment(state, assignmentId), ...getOwnerAssignmentApplications(state, assignmentId)].some(
    ({ sitterId }) => {
      const latest = sitterId && getOwnerSitterMessage(state, sitterId);
      return latest && !latest.isRead;
    },
  );

/** The newest application has the highest id. Ids that aren't numbers are compared as texts. */
const newestFirst = (a: Application, b: Application) => Number(b.id) - Number(a.id) || (a.id < b.id ? 1 : -1);

/** Returns each sitter's newest application or invitation that is still open. Also sorts the given list. */
function sortApplicationsByIdAndRemoveDuplicates(applications: Application[]) {
  const sitters = new Set<string | undefined>();
  const newest = applications.sort(newestFirst).filter((application) => {
    if (isClosed(application) || sitters.has(application.sitterId)) return false;
    sitters.add(application.sitterId);
    return true;
  });
  return {
    uniqueRecentApplications: newest.filter((application) => !isPendingInvitation(application)),
    uniqueRecentInvitations: newest.filter(isPendingInvitation),
  };
}

/**
 * The applications and invitations for a sit, except those with an archived conversation. The confirmed one is always included.
 * `uniqueApplications` has only the newest open one of each sitter.
 */
export const getActiveApplicationsWithoutDuplicates = createSelector(
  [getOwnerOpenAssignmentApplicationsConfirmedActive],
  (applications) => {
    const unfilteredApplications = [...applications];
    const unique = sortApplicationsByIdAndRemoveDuplicates(unfilteredApplications);
    return {
      unfilteredApplications,
      uniqueApplications: {
        ...unique,
        uniqueApplicationsCount: unique.uniqueRecentApplications.length,
        uniqueInvitationsCount: unique.uniqueRecentInvitations.length,
      },
    };
  },
);
