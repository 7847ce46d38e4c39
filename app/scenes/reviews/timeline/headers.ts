import { locationName } from '../../../model/places';
import type { Assignment } from '../../../model/records/assignments';
import type { Side } from '../../../model/records/common';
import type { Reference } from '../../../model/records/reviews';
import {
  assignmentToHeaderProps,
  type ReviewHeader,
  referenceToHeaderProps,
  reviewScore,
} from '../../../model/reviews';
import { texts } from '../../../texts/texts';
import type { OpinionKind } from '../../../widgets/StarRating';

/** The content of the card at the top of a timeline's page. */
export type Header = Omit<ReviewHeader, 'isReference' | 'scores'> & {
  kind: OpinionKind;
  /** Without a rating, the `ratingPlaceholder` is shown instead. */
  rating?: number;
  /** The placeholder is grey unless this is set. */
  isPlaceholderPrimary?: boolean;
};

/** An item of a sitter's timeline, which contains sits and references. */
export type SitOrReference = Assignment | Reference;

export const isReference = (item: SitOrReference): item is Reference => 'reference' in item;

const fromReviewHeader = ({ isReference, scores, ...header }: ReviewHeader): Header => ({
  ...header,
  kind: isReference ? 'reference' : 'review',
  rating: reviewScore(scores),
});

/** Shows the sitter's picture. */
export const ownerReviewHeader = (assignment: Assignment) =>
  fromReviewHeader(assignmentToHeaderProps({ assignment, fromOwnerPerspective: true }));

/** Shows the owner's picture or, for a reference, the name of its author. */
export const sitterReviewHeader = (item: SitOrReference) =>
  fromReviewHeader(
    isReference(item) ? referenceToHeaderProps(item) : assignmentToHeaderProps({ assignment: item }),
  );

/** The member's name, picture and link are the same as for a review. Nothing else of the review is shown. */
const feedbackHeader = (sit: Assignment, pictured: Side): Header => ({
  ...fromReviewHeader(
    assignmentToHeaderProps({
      assignment: { ...sit, review: undefined, listingAnimals: undefined },
      fromOwnerPerspective: pictured === 'sitter',
    }),
  ),
  kind: 'feedback',
  rating: sit.feedback?.recommended,
  smallName: false,
});

export const ownerFeedbackHeader = (sit: Assignment): Header => ({
  ...feedbackHeader(sit, 'sitter'),
  ratingPlaceholder: texts.title.previousSitter,
  subheading: texts.text.satForMe,
});

export const sitterFeedbackHeader = (sit: Assignment): Header => ({
  ...feedbackHeader(sit, 'owner'),
  ratingPlaceholder: sit.listingAnimals?.length ? texts.title.homeAndPetOwners : texts.title.homeOwners,
  isPlaceholderPrimary: true,
  subheading: locationName(sit.listingLocation, true),
});

export const listingFeedbackHeader = (sit: Assignment): Header => ({
  ...feedbackHeader(sit, 'sitter'),
  ratingPlaceholder: texts.title.pastSitter,
  subheading: texts.format(texts.text.satThisHomeAndPets, sit.listingAnimals?.length ?? 0),
});
