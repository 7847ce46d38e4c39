import type { Visits } from '../visit';
import type { World } from '../world';

function feedbackToAnswer({ sit }: World) {
  const { assignmentId, listingId } = sit('owner', 'withFeedback');
  return { id: assignmentId, listingId };
}

export const reviewsVisits: Visits<'reviews'> = {
  SitterProfileReviews: [{ as: 'sitter' }],
  SitterProfileFeedbacks: [{ as: 'sitter' }],
  SitterListingFeedbacks: [{ as: 'sitter', params: ({ listing }) => ({ listingId: listing('owner').id }) }],
  SitterAssignmentReview: [{ as: 'sitter', params: ({ sit }) => sit('sitter', 'reviewed') }],
  SitterAssignmentFeedback: [{ as: 'sitter', params: ({ sit }) => sit('sitter', 'withFeedback') }],
  SitterProfileVerifications: [
    { as: 'sitter', params: ({ profile }) => ({ profileId: profile('sitter').id }) },
    {
      as: 'owner',
      over: ({ profile }) => [{ scene: 'OwnerSitterProfile', params: { id: profile('sitter').id } }],
      params: ({ profile }) => ({ profileId: profile('sitter').id, viewingInSearch: true }),
    },
  ],
  SitterProfileVerificationDetails: [
    { as: 'sitter', params: () => ({ verificationType: 'hasVerifiedIdCheck' }) },
  ],
  OwnerProfileReviews: [{ as: 'owner', params: ({ profile }) => ({ id: profile('sitter').id }) }],
  OwnerProfileFeedbacks: [{ as: 'owner' }],
  OwnerListingReviews: [{ as: 'owner' }],
  OwnerListingFeedbacks: [{ as: 'owner' }],
  OwnerAssignmentReview: [{ as: 'owner', params: ({ sit }) => sit('owner', 'unreviewed') }],
  OwnerAssignmentFeedback: [{ as: 'owner', params: ({ sit }) => sit('owner', 'withFeedback') }],
  ProvideReviewRating: [{ as: 'owner', params: ({ sit }) => sit('owner', 'unreviewed') }],
  ProvideReviewMessage: [
    { as: 'owner', params: ({ sit }, callerScene) => ({ ...sit('owner', 'unreviewed'), callerScene }) },
  ],
  ProvideReviewPreview: [
    { as: 'owner', params: ({ sit }, callerScene) => ({ ...sit('owner', 'unreviewed'), callerScene }) },
  ],
  FeedbackReplyMessage: [{ as: 'owner', params: feedbackToAnswer }],
  ProvideFeedbackRating: [{ as: 'sitter', params: ({ sit }) => sit('sitter', 'withoutFeedback') }],
  ProvideFeedbackMessage: [
    {
      as: 'sitter',
      params: ({ sit }, callerScene) => ({ ...sit('sitter', 'withoutFeedback'), callerScene }),
    },
  ],
  ProvideFeedbackPreview: [
    {
      as: 'sitter',
      params: ({ sit }, callerScene) => ({ ...sit('sitter', 'withoutFeedback'), callerScene }),
    },
  ],
  ReviewReplyMessage: [
    { as: 'sitter', params: ({ sit }) => ({ id: sit('sitter', 'reviewed').assignmentId }) },
  ],
};
