import type { Id } from '../../records/common';
import type { NoParams, SitParams } from './common';

/** A later page of writing; sending goes back to where the first was opened. */
type Writing = SitParams & { callerScene: string };

export interface ReviewsParams {
  SitterProfileReviews: NoParams;
  SitterProfileFeedbacks: NoParams;
  SitterListingFeedbacks: { listingId: Id };
  SitterAssignmentReview: SitParams;
  SitterAssignmentFeedback: SitParams;
  SitterProfileVerifications: {
    profileId: Id;
    /** An owner looks at another member's profile. */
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
    /** The profile's. */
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
    /** The sit's. */
    id: Id;
    listingId: Id;
  };
  ProvideFeedbackRating: SitParams;
  ProvideFeedbackMessage: Writing;
  ProvideFeedbackPreview: Writing;
  ReviewReplyMessage: {
    /** The sit's. */
    id: Id;
  };
}
