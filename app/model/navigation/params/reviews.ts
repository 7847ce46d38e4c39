import type { Id } from '../../records/common';
import type { NoParams, SitParams } from './common';

/**
 * For writing a review or feedback, from the second page on. After sending, the app returns to the scene from which the first
 * page was opened.
 */
type Writing = SitParams & { callerScene: string };

export interface ReviewsParams {
  SitterProfileReviews: NoParams;
  SitterProfileFeedbacks: NoParams;
  SitterListingFeedbacks: { listingId: Id };
  SitterAssignmentReview: SitParams;
  SitterAssignmentFeedback: SitParams;
  SitterProfileVerifications: {
    profileId: Id;
    /** True if an owner looks at a sitter's profile. */
    viewingInSearch?: boolean;
  };
  SitterProfileVerificationDetails: {
    verificationType:
      | 'hasVerifiedCriminalBackgroundCheck'
      | 'hasVerifiedIdCheck'
      | 'hasVerifiedEmail'
      | 'hasVerifiedPhone';
  };
  OwnerProfileReviews: {
    /** The profile's id. */
    id: Id;
  };
  OwnerProfileFeedbacks: NoParams;
  OwnerListingReviews: NoParams;
  OwnerListingFeedbacks: NoParams;
  OwnerAssignmentReview: SitParams;
  OwnerAssignmentFeedback: SitParams;
  ProvideReviewRating: SitParams & {
    /** Unknown while the sit hasn't loaded. */
    profileId?: Id | null;
  };
  ProvideReviewMessage: Writing;
  ProvideReviewPreview: Writing;
  FeedbackReplyMessage: {
    /** The sit's id. */
    id: Id;
    listingId: Id;
  };
  ProvideFeedbackRating: SitParams;
  ProvideFeedbackMessage: Writing;
  ProvideFeedbackPreview: Writing;
  ReviewReplyMessage: {
    /** The sit's id. */
    id: Id;
  };
}
