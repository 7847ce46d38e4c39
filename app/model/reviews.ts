import { AppConfig } from '../config/AppConfig';
import { images } from '../texts/assets';
import { textFor } from '../texts/textFor';
import { texts } from '../texts/texts';
import { locationName } from './places';
import type { Assignment } from './records/assignments';
import type { AnimalGroup, Media } from './records/common';
import type { Ratings, Reference } from './records/reviews';

/** The content of the header of a review or reference, and the scene that a press on it opens. */
export interface ReviewHeader {
  isReference: boolean;
  name?: string;
  smallName?: boolean;
  subheading?: string;
  avatarPhoto?: Media | typeof images.placeholderProfile;
  startDate?: string;
  endDate?: string;
  animals?: AnimalGroup[];
  /** Shown in place of the stars when nothing was rated. */
  ratingPlaceholder?: string;
  scores?: Ratings;
  sentAt?: string;
  /** The text of a reference. */
  body?: string;
  isClickable?: boolean;
  sceneToNavigateTo?: 'OwnerSitterProfile' | 'SitterOwnerListing';
  navigationParams?: { id?: string };
}

const getRatings = ({ organised, reliable, selfSufficient, tidy, petCare }: Ratings): Ratings => ({
  organised,
  reliable,
  selfSufficient,
  tidy,
  petCare,
});

/** The mean of the criteria that were rated. A skipped criterion doesn't lower it. 0 if none was rated. */
export function reviewScore(ratings: Ratings | null | undefined): number {
  const rated = Object.values(getRatings(ratings ?? {})).filter(Boolean);
  return rated.length ? rated.reduce((sum, stars) => sum + stars, 0) / rated.length : 0;
}

export function referenceToHeaderProps(reference: Reference): ReviewHeader {
  return {
    isReference: true,
    name: reference.firstName,
    sentAt: reference.sentAt,
    subheading: texts.format(
      texts.text.referenceType,
      textFor(texts.scene.reviewAndReferences.references, reference.type),
    ),
    scores: getRatings(reference),
    body: reference.reference,
  };
}

/** On the owner's side the header shows the sitter. */
function getSitterHeader(sit: Assignment) {
  const { sitterIsRedacted: isRedacted, profileId } = sit;
  const isClickable = Boolean(sit.sitterIsActive && !sit.sitterIsExpired && !isRedacted);
  return {
    name: isRedacted ? texts.title.formerMember : sit.profileName,
    smallName: false,
    avatarPhoto: isRedacted ? images.placeholderProfile : sit.sitterAvatarPhoto,
    subheading: sit.review && !isRedacted ? locationName(sit.profileLocation) : texts.text.satForMeDuring,
    ratingPlaceholder: texts.title.previousSitter,
    isClickable,
    ...(isClickable && {
      sceneToNavigateTo: 'OwnerSitterProfile' as const,
      navigationParams: { id: profileId },
    }),
  };
}

/** On the sitter's side the header shows the owner. */
function getOwnerHeader(sit: Assignment) {
  const { ownerIsRedacted: isRedacted, listingId } = sit;
  const isClickable = Boolean(sit.ownerIsActive && !sit.ownerIsExpired && !isRedacted);
  // The longer name does not fit a narrow screen.
  const formerMember =
    sit.review && !AppConfig.isNarrow ? texts.title.reviewByFormerMember : texts.title.formerMember;
  return {
    name: isRedacted ? formerMember : sit.ownerName,
    smallName: true,
    avatarPhoto: isRedacted ? images.placeholderProfile : sit.ownerAvatarPhoto,
    subheading: locationName(sit.listingLocation),
    ratingPlaceholder: texts.text.pastSitFor,
    isClickable,
    ...(isClickable && {
      sceneToNavigateTo: 'SitterOwnerListing' as const,
      navigationParams: { id: listingId },
    }),
  };
}

export function assignmentToHeaderProps({
  assignment: sit,
  fromOwnerPerspective = false,
}: {
  assignment: Assignment;
  fromOwnerPerspective?: boolean;
}): ReviewHeader {
  return {
    isReference: false,
    startDate: sit.startDate,
    endDate: sit.endDate,
    animals: sit.listingAnimals,
    ...(sit.review && { scores: getRatings(sit.review), sentAt: sit.review.sentAt }),
    ...(fromOwnerPerspective ? getSitterHeader(sit) : getOwnerHeader(sit)),
  };
}
