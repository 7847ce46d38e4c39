/*
 * Describes the visits to reviews and feedback: reading them, giving them and replying. Owners
 * review sitters and sitters give feedback to owners, so the helpers come in pairs, one for each
 * side. Message scenes type a text and send it, while preview scenes have the draft put in place
 * by store actions first. Both ways use the same sit lookup as the scene's parameters, so a draft
 * belongs to the sit that is opened.
 */
import { actions } from '../../../app/actions/actions';
import type { Phone } from '../phone/phone';
import type { Visits } from '../visit';
import type { World } from '../world';

/**
 * Needs a sit of the owner that has no review yet.
 */
const toReview = ({ sit }: World) => sit('owner', 'unreviewed');
/**
 * The sitter's counterpart: a sit for which feedback is still to be given.
 */
const toGiveFeedback = ({ sit }: World) => sit('sitter', 'withoutFeedback');

/**
 * The reply scene expects the assignment under the name id: { assignmentId: 12, listingId: 3 }
 * becomes { id: 12, listingId: 3 }.
 */
function feedbackToAnswer({ sit }: World) {
  const { assignmentId, listingId } = sit('owner', 'withFeedback');
  return { id: assignmentId, listingId };
}

/**
 * Used for typing, for the drafts and for what the previews must show, so a preview is checked
 * against exactly what was written.
 */
const TEXT = 'A happy week for all of us.';

/**
 * Fills the review in two steps, ratings and then text, both under the assignmentId of the sit to
 * review. The preview opens with that same sit.
 */
function reviewDraft(world: World) {
  const { assignmentId } = toReview(world);
  const review = { organised: 5, reliable: 5, selfSufficient: 4, tidy: 4, petCare: 5 };
  const { updateReview, updateReviewMessage } = actions.app.owner;
  return [
    updateReview({ data: { assignmentId, review } }),
    updateReviewMessage({ data: { assignmentId, message: TEXT } }),
  ];
}

/**
 * Like reviewDraft, but for the sitter's sit and with a single rating instead of five.
 */
function feedbackDraft(world: World) {
  const { assignmentId } = toGiveFeedback(world);
  const { updateFeedback, updateFeedbackMessage } = actions.app.sitter;
  return [
    updateFeedback({ data: { assignmentId, rating: 5 } }),
    updateFeedbackMessage({ data: { assignmentId, message: TEXT } }),
  ];
}

/** Writes on a page of text and presses its button. */
const write = (field: string, button: string) => async (phone: Phone) => {
  // The field is found by its placeholder, and the text goes in before the button is pressed.
  await phone.type(field, TEXT);
  await phone.press(button);
};

/**
 * write returns a step, so it is called once with the field and button and then with the phone.
 * Continue has to finish first, because the submit button is on the page it leads to.
 */
async function writeAndSubmit(phone: Phone, field: string, submit: string) {
  await write(field, 'Continue')(phone);
  await phone.press(submit);
}

/**
 * Two scenes share this placeholder, the feedback message and the reply to a review.
 */
const OVER_TO_YOU = 'Over to you! Type your message here...';

export const reviewsVisits: Visits<'reviews'> = {
  SitterProfileReviews: [{ as: 'sitter', sees: ['Reviews & references', 'Organised'] }],
  SitterProfileFeedbacks: [{ as: 'sitter', sees: ['Leave feedback'] }],
  SitterListingFeedbacks: [
    {
      as: 'sitter',
      params: ({ listing }) => ({ listingId: listing('owner').id }),
      sees: ['cared for this home & its pets'],
    },
  ],
  SitterAssignmentReview: [
    { as: 'sitter', params: ({ sit }) => sit('sitter', 'reviewed'), sees: ['Respond to review'] },
  ],
  SitterAssignmentFeedback: [{ as: 'sitter', params: toGiveFeedback, sees: ['REQUEST', 'Leave feedback'] }],
  SitterProfileVerifications: [
    {
      as: 'sitter',
      params: ({ profile }) => ({ profileId: profile('sitter').id }),
      sees: ['Email verified'],
    },
    {
      as: 'owner',
      // Puts the sitter's profile below, as when an owner arrives from there. That scene takes the
      // profile as id, while the one opened takes it as profileId.
      scenesBelow: ({ profile }) => [{ scene: 'OwnerSitterProfile', params: { id: profile('sitter').id } }],
      params: ({ profile }) => ({ profileId: profile('sitter').id, viewingInSearch: true }),
      sees: ['How are sitters vetted?'],
    },
  ],
  SitterProfileVerificationDetails: [
    {
      as: 'sitter',
      // A fixed value is enough here, since the scene is chosen by the kind of check and not by a
      // record.
      params: () => ({ verificationType: 'hasVerifiedCriminalBackgroundCheck' }),
      sees: ['Compliance with the FCRA'],
    },
  ],
  OwnerProfileReviews: [
    { as: 'owner', params: ({ profile }) => ({ id: profile('sitter').id }), sees: ['Organised'] },
  ],
  OwnerProfileFeedbacks: [{ as: 'owner', sees: ['sat for me'] }],
  OwnerListingReviews: [{ as: 'owner', sees: ['Leave a review'] }],
  OwnerListingFeedbacks: [{ as: 'owner', sees: ['sat for me'] }],
  OwnerAssignmentReview: [{ as: 'owner', params: toReview, sees: ['REQUEST', 'sat for me during'] }],
  OwnerAssignmentFeedback: [
    { as: 'owner', params: ({ sit }) => sit('owner', 'withFeedback'), sees: ['Respond to feedback'] },
  ],
  ProvideReviewRating: [{ as: 'owner', params: toReview, sees: [/^How organised/] }],
  ProvideReviewMessage: [
    {
      as: 'owner',
      // The sit to review and callerScene are passed together, as the preview does.
      params: (world, callerScene) => ({ ...toReview(world), callerScene }),
      sees: ['Continue'],
      andThen: (phone) => writeAndSubmit(phone, 'Write your review message here', 'Submit review'),
    },
  ],
  ProvideReviewPreview: [
    {
      as: 'owner',
      actionsBefore: reviewDraft,
      params: (world, callerScene) => ({ ...toReview(world), callerScene }),
      sees: [TEXT, 'Submit review'],
    },
  ],
  FeedbackReplyMessage: [
    {
      as: 'owner',
      params: feedbackToAnswer,
      sees: ['Send'],
      andThen: write('Write your feedback reply message here', 'Send'),
    },
  ],
  ProvideFeedbackRating: [{ as: 'sitter', params: toGiveFeedback, sees: [/^How would you rate/] }],
  ProvideFeedbackMessage: [
    {
      as: 'sitter',
      params: (world, callerScene) => ({ ...toGiveFeedback(world), callerScene }),
      sees: ['Continue'],
      // The same route as for a review, with the sitter's field and button.
      andThen: (phone) => writeAndSubmit(phone, OVER_TO_YOU, 'Submit feedback'),
    },
  ],
  ProvideFeedbackPreview: [
    {
      as: 'sitter',
      actionsBefore: feedbackDraft,
      params: (world, callerScene) => ({ ...toGiveFeedback(world), callerScene }),
      sees: [TEXT, 'Submit feedback'],
    },
  ],
  ReviewReplyMessage: [
    {
      as: 'sitter',
      // Only the assignment's id is passed on, under the name id, and not the whole sit.
      params: ({ sit }) => ({ id: sit('sitter', 'reviewed').assignmentId }),
      sees: ['Send'],
      andThen: write(OVER_TO_YOU, 'Send'),
    },
  ],
};
