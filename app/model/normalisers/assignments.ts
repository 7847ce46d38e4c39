/*
 * Turns the server's sits and applications into flat stored records, with the fields of the sitter
 * and the home copied to the top level. A sit passes its recent applications and invitations
 * through getApplication, which keeps its own embedded sit as it came, so the nesting ends there.
 * Members and homes are added by spreading, so a missing one adds no keys, and a later spread wins
 * over an earlier one.
 */
import type { Application, Assignment } from '../records/assignments';
import type { ListingFields, ProfileFields } from '../records/members';
import type { ServerAssignment, ServerListing, ServerProfile } from '../records/payloads';
import type { Feedback, Review, ReviewRequest } from '../records/reviews';
import { getAnimals } from './animals';
import { getOwner, getSitter } from './members';
import { type AllFields, normaliser } from './normaliser';

/** Undefined for a profile without its user, because such a profile doesn't say who the sitter is. */
function getProfileFields(profile: ServerProfile | undefined): ProfileFields | undefined {
  // Spreading the undefined adds nothing, so a sit with the profile { id: '5' } but no user gets
  // no profileId key at all.
  if (!profile?.user) return undefined;
  // Missing and empty names are dropped before joining: Anna with the partner Ben gives "Anna &
  // Ben", Anna alone gives "Anna", and no names give an empty string.
  const names = [profile.user.firstName, profile.partner?.firstName];
  return {
    profileId: profile.id,
    profileLocation: profile.location,
    profileName: names.filter(Boolean).join(' & '),
    profileVerificationLevel: profile.verificationLevel,
    ...getSitter(profile.user),
  };
}

/**
 * Shared by sits, applications and conversations. Without a user the owner's fields are left out,
 * without a main photo the first photo stands in, and without animals the list is empty.
 */
export function getListingFields(listing: ServerListing | undefined): ListingFields | undefined {
  return (
    listing && {
      ...getOwner(listing.user),
      listingId: listing.id,
      listingLocation: listing.location,
      listingMainPhoto: listing.mainPhoto ?? listing.photos?.[0],
      listingAnimals: getAnimals(listing.animals ?? []),
    }
  );
}

/** Undefined for a request that the server has created but not sent yet. */
export const sentRequest = (request: ReviewRequest | null | undefined) =>
  request?.sentAt ? request : undefined;

/** Undefined for a review or feedback that the member hasn't written yet. Its record may already have an id and a request. */
function writtenOpinion<Opinion extends Review | Feedback>(opinion: Opinion | null | undefined) {
  // The id and the request are set aside only for this check; a written opinion is returned whole.
  // Any truthy value left counts as content, so { id: '3', description: '', tidy: 0 } is still
  // unwritten.
  const { id: _id, request: _request, ...content } = opinion ?? {};
  return opinion && Object.values(content).some(Boolean) ? opinion : undefined;
}

/**
 * These fields come from spreads that may add nothing, so the stored types can't require them in
 * the object literal.
 */
type MembersAndHome = keyof ProfileFields | keyof ListingFields;
/**
 * The three names added here are fields that getAssignment doesn't set. Any other field of
 * Assignment must be listed there, or it doesn't compile.
 */
type StoredSit = AllFields<Assignment, MembersAndHome | 'selectedAnimals' | 'applications' | 'welcomeGuide'>;

/** `listing` takes precedence over the listing inside the sit. */
export const getAssignment = normaliser(
  (sit: ServerAssignment, listing?: ServerListing): StoredSit => ({
    id: sit.id,
    startDate: sit.startDate,
    endDate: sit.endDate,
    isPrivate: sit.isPrivate,
    isDeleted: sit.isDeleted,
    isApproximateDates: sit.isApproximateDates,
    isReviewing: Boolean(sit.isReviewing || sit.reviewing),
    isConfirmed: Boolean(sit.isConfirmed || sit.confirmed || sit.profileId),
    applicationsCount: sit.applicationsCount || sit.numberOfApplicants,
    pendingApplicationsCount: sit.pendingApplicationsCount,
    applicantAvatarPhotoIds: sit.applicantAvatarPhotoIds,
    invitationsCount: sit.invitationsCount,
    newMessagesCount: sit.newMessagesCount || sit.applicantsNewMessagesCount || 0,
    sitterNewMessagesCount: sit.sitterNewMessagesCount ?? 0,
    lastMessage: sit.lastMessage,
    feedback: writtenOpinion(sit.feedback),
    feedbackRequest: sentRequest(sit.feedbackRequest),
    review: writtenOpinion(sit.review),
    reviewRequest: sentRequest(sit.reviewRequest),
    welcomeGuideStatus: sit.welcomeGuideStatus,
    boostedCount: sit.boostedCount,
    boostedDatetime: sit.boostedDatetime,
    recentApplications: (sit.recentApplications ?? []).map(getApplication),
    recentInvitations: (sit.recentInvitations ?? []).map(getApplication),
    ...getProfileFields(sit.profile),
    ...getListingFields(listing ?? sit.listing),
    // The listing may be missing, or lack its id.
    ...(sit.listingId && { listingId: sit.listingId }),
  }),
);

/**
 * Taken from the embedded sit, and therefore absent from an application that comes without one.
 */
type FieldsOfSit = 'assignmentId' | 'isApproximateDates' | 'isReviewing';
type StoredApplication = AllFields<Application, MembersAndHome | FieldsOfSit>;

/** For applications and invitations alike. */
export const getApplication = normaliser((application: Application): StoredApplication => {
  const { assignment: sit } = application;
  // Kept in a variable because the sit's block below falls back on its listingId and ownerId.
  // Without that fallback, a sit lacking these ids would overwrite the listing's with undefined.
  const listingFields = getListingFields(application.listing);
  // The order matters. The sit's dates replace the application's even when they are undefined: if
  // the application ends on a given day and its sit has no end date, the stored endDate is
  // undefined.
  return {
    id: application.id,
    isConfirmed: application.isConfirmed,
    hasOwnerConfirmed: application.hasOwnerConfirmed,
    hasSitterConfirmed: application.hasSitterConfirmed,
    hasAssignmentDatesChanged: application.hasAssignmentDatesChanged,
    isInvited: application.isInvited,
    isInvitationAcknowledged: application.isInvitationAcknowledged,
    isShortlisted: application.isShortlisted ?? false,
    hasOwnerDeclined: application.hasOwnerDeclined,
    hasOwnerCancelled: application.hasOwnerCancelled,
    hasSitterDeclined: application.hasSitterDeclined,
    hasSitterCancelled: application.hasSitterCancelled,
    lastMessage: application.lastMessage,
    newMessagesCount: application.newMessagesCount,
    startDate: application.startDate,
    endDate: application.endDate,
    profile: application.profile,
    listing: application.listing,
    assignment: sit,
    ...getProfileFields(application.profile),
    ...listingFields,
    ...(sit && {
      assignmentId: sit.id,
      isApproximateDates: sit.isApproximateDates,
      isReviewing: sit.isReviewing,
      startDate: sit.startDate,
      endDate: sit.endDate,
      listingId: sit.listingId || listingFields?.listingId,
      ownerId: sit.ownerId || listingFields?.ownerId,
    }),
  };
});
