/*
 * Ties the scene names for reviews, feedback and verifications to their components. Each entry is
 * a function that returns the component, so an import is read when the function is called and not
 * while this module loads. Navigation refers to the keys, so a key must change together with the
 * places that open it.
 */
import type { SceneRoutes } from '../sceneRoutes';
import {
  OwnerAssignmentFeedback,
  OwnerListingFeedbacks,
  OwnerProfileFeedbacks,
  SitterAssignmentFeedback,
  SitterListingFeedbacks,
  SitterProfileFeedbacks,
} from './feedbackTimelines';
import {
  OwnerAssignmentReview,
  OwnerListingReviews,
  OwnerProfileReviews,
  SitterAssignmentReview,
  SitterProfileReviews,
} from './reviewTimelines';
import { ProfileVerificationDetails } from './verifications/ProfileVerificationDetails';
import { ProfileVerifications } from './verifications/ProfileVerifications';
import { ProvideFeedbackMessage, ProvideReviewMessage } from './writing/messagePages';
import { ProvideFeedbackPreview } from './writing/ProvideFeedbackPreview';
import { ProvideFeedbackRating } from './writing/ProvideFeedbackRating';
import { ProvideReviewPreview } from './writing/ProvideReviewPreview';
import { ProvideReviewRating } from './writing/ProvideReviewRating';
import { FeedbackReplyMessage, ReviewReplyMessage } from './writing/replyPages';

export const reviewsRoutes: SceneRoutes<'reviews'> = {
  OwnerListingReviews: () => OwnerListingReviews,
  OwnerProfileReviews: () => OwnerProfileReviews,
  OwnerAssignmentReview: () => OwnerAssignmentReview,
  SitterProfileReviews: () => SitterProfileReviews,
  SitterAssignmentReview: () => SitterAssignmentReview,

  OwnerListingFeedbacks: () => OwnerListingFeedbacks,
  OwnerProfileFeedbacks: () => OwnerProfileFeedbacks,
  OwnerAssignmentFeedback: () => OwnerAssignmentFeedback,
  SitterProfileFeedbacks: () => SitterProfileFeedbacks,
  SitterAssignmentFeedback: () => SitterAssignmentFeedback,
  SitterListingFeedbacks: () => SitterListingFeedbacks,

  ProvideReviewRating: () => ProvideReviewRating,
  ProvideReviewMessage: () => ProvideReviewMessage,
  ProvideReviewPreview: () => ProvideReviewPreview,
  // `SitterReview` opens this scene by its name and passes only the sit's id.
  ReviewReplyMessage: () => ReviewReplyMessage,

  ProvideFeedbackRating: () => ProvideFeedbackRating,
  ProvideFeedbackMessage: () => ProvideFeedbackMessage,
  ProvideFeedbackPreview: () => ProvideFeedbackPreview,
  // `OwnerFeedback` opens this scene by its name, with the id of the listing as well as that of
  // the sit.
  FeedbackReplyMessage: () => FeedbackReplyMessage,

  // These two keys differ from the names of their components; navigation needs the key.
  SitterProfileVerifications: () => ProfileVerifications,
  SitterProfileVerificationDetails: () => ProfileVerificationDetails,
};
