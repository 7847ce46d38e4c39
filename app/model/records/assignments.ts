import type { ListingFields, ProfileFields } from './members';
import type { Message } from './messages';
import type { ServerAssignment, ServerListing, ServerProfile } from './payloads';
import type { Feedback, Review, ReviewRequest } from './reviews';
import type { WelcomeGuide, WelcomeGuideStatus } from './welcomeGuide';

/** A sit: one period of dates of a listing, with its sitter once one is confirmed. */
export interface Assignment extends ProfileFields, ListingFields {
  id: string;
  /** First and last day, "YYYY-MM-DD". */
  startDate?: string;
  endDate?: string;
  isApproximateDates?: boolean;
  /** The owner has paused applications. */
  isReviewing?: boolean;
  /** Shown to invited sitters only. */
  isPrivate?: boolean;
  isConfirmed?: boolean;
  isDeleted?: boolean;
  applicationsCount?: number;
  pendingApplicationsCount?: number;
  invitationsCount?: number;
  applicantAvatarPhotoIds?: string[];
  recentApplications?: Application[];
  recentInvitations?: Application[];
  /** Messages that the owner has not read. */
  newMessagesCount?: number;
  sitterNewMessagesCount?: number;
  /**
   * The latest message with the other member. It consists only of `isArchived` if the conversation was archived before any of
   * its messages was loaded.
   */
  lastMessage?: Partial<Message> | null;
  review?: Review;
  reviewRequest?: ReviewRequest;
  feedback?: Feedback;
  feedbackRequest?: ReviewRequest;
  welcomeGuideStatus?: WelcomeGuideStatus;
  boostedCount?: number;
  boostedDatetime?: string;
  /** Requested for past sits, but nothing reads it. */
  selectedAnimals?: number;
  /** Stored with an owner's sit once its applications are loaded. */
  applications?: ApplicationGroups | null;
  /** Stored with a sitter's sit once the guide is loaded. */
  welcomeGuide?: WelcomeGuide;
}

/** An application for a sit, or an owner's invitation to one. */
export interface Application extends ProfileFields, ListingFields {
  id: string;
  assignmentId?: string;
  startDate?: string;
  endDate?: string;
  isApproximateDates?: boolean;
  isReviewing?: boolean;
  /** The owner has chosen this sitter, who may have yet to agree. May stay true after the sit was called off. */
  hasOwnerConfirmed?: boolean;
  hasSitterConfirmed?: boolean;
  /** The sit is agreed with this sitter. */
  isConfirmed?: boolean;
  /** The sitter has yet to accept the new dates. */
  hasAssignmentDatesChanged?: boolean;
  /** The application began as the owner's invitation. */
  isInvited?: boolean;
  isInvitationAcknowledged?: boolean;
  isShortlisted?: boolean;
  hasOwnerDeclined?: boolean;
  hasOwnerCancelled?: boolean;
  hasSitterDeclined?: boolean;
  hasSitterCancelled?: boolean;
  lastMessage?: Partial<Message> | null;
  newMessagesCount?: number;
  profile?: ServerProfile;
  listing?: ServerListing;
  assignment?: ServerAssignment;
}

/** The ids of a sit's applications, grouped by their state. */
export interface ApplicationGroups {
  confirmed: string | null;
  /** Chosen by the owner, not yet agreed by the sitter. */
  pendingApplication: string | null;
  shortlisted: string[];
  invitations: string[];
  applications: string[];
  declined: string[];
  allApplications: string[];
}

/** The fields of an editable copy of a sit. */
export const baseAssignment = [
  'id',
  'startDate',
  'endDate',
  'profileId',
  'listingId',
  'isReviewing',
  'isPrivate',
  'isApproximateDates',
] as const satisfies readonly (keyof Assignment)[];

/** The fields that the pages of an open sit read. */
export const openAssignmentProps = [
  ...baseAssignment,
  'listingLocation',
  'recentApplications',
  'applicationsCount',
] as const satisfies readonly (keyof Assignment)[];

/** The fields of an editable copy of an application. */
export const baseApplication = [
  'id',
  'sitterId',
  'ownerId',
  'profileId',
  'listingId',
  'assignmentId',
  'hasOwnerConfirmed',
  'hasSitterConfirmed',
  'hasAssignmentDatesChanged',
  'isInvited',
  'isInvitationAcknowledged',
  'isConfirmed',
  'isShortlisted',
  'hasOwnerDeclined',
  'hasOwnerCancelled',
  'hasSitterDeclined',
  'hasSitterCancelled',
] as const satisfies readonly (keyof Application)[];
