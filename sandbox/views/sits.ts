import { isClosed, isConfirmedWith, isInvitation, isPending } from '../marketplace/applications';
import type { Marketplace } from '../marketplace/marketplace';
import type { Application, Listing, Member, Profile, Review, Sit } from '../marketplace/records';
import { userOf } from './account';
import { lastMessageOf } from './messages';

/** The ids of the kinds of animals. The keys are also the names that clients use. */
export const ANIMAL_IDS: Record<string, number> = {
  cat: 1,
  dog: 2,
  reptile: 3,
  horse: 4,
  fish: 5,
  poultry: 6,
  'farm animal': 7,
  bird: 8,
  'small pet': 9,
};

/** The part of a profile that sits and applications contain. */
export const shortProfile = (marketplace: Marketplace, profile: Profile) => {
  const { id, sitterId, partner, location, verificationLevel } = profile;
  const user = userOf(marketplace, marketplace.members.get(sitterId));
  return { id, user, verificationLevel, ...(!user.isRedacted && { partner, location }) };
};

export const kindOf = (slug: string) => ({ id: ANIMAL_IDS[slug]?.toString(), slug, name: slug });

export const animalsOf = ({ pets }: Listing) => [...new Set(pets.map(({ animal }) => animal))].map(kindOf);

export const shortListing = (marketplace: Marketplace, listing: Listing) => ({
  id: listing.id,
  title: listing.title,
  user: userOf(marketplace, marketplace.members.get(listing.ownerId)),
  photos: listing.photos,
  animals: animalsOf(listing),
  location: listing.location,
});

export const applicationOf = (marketplace: Marketplace, member: Member, application: Application) => {
  const { sitId, profileId, createdAt, ...flags } = application;
  const { sit, listing, profile, ownerId, sitterId } = marketplace.partiesOf(application);
  const { startDate, endDate, isApproximateDates, isReviewing, isDeleted, isPrivate } = sit;
  return {
    ...flags,
    assignmentId: sitId,
    listingId: listing.id,
    profileId,
    ownerId,
    sitterId,
    isConfirmed: isConfirmedWith(sit, application),
    startDate,
    endDate,
    dateCreated: createdAt,
    profile: shortProfile(marketplace, profile),
    listing: shortListing(marketplace, listing),
    assignment: {
      id: sitId,
      startDate,
      endDate,
      listingId: listing.id,
      ownerId,
      isApproximateDates,
      isReviewing,
      isPrivate,
      isDeleted,
    },
    ...lastMessageOf(marketplace, member, { ownerId, sitterId }),
  };
};

/** The public data of a sit. */
const sitBase = (marketplace: Marketplace, sit: Sit) => {
  const { id, listingId, startDate, endDate, isPrivate, isReviewing, isApproximateDates, isDeleted } = sit;
  const applications = marketplace.applicationsFor(id);
  const profile = marketplace.profiles.find(sit.profileId);
  return {
    id,
    listingId,
    startDate,
    endDate,
    isPrivate,
    isReviewing,
    isApproximateDates,
    isDeleted,
    isConfirmed: profile !== undefined,
    profileId: profile?.id,
    profile: profile && shortProfile(marketplace, profile),
    applicationsCount: applications.filter((one) => !isInvitation(one) && !isClosed(one)).length,
    boostedCount: sit.boostedCount,
    review: sit.review,
    feedback: sit.feedback,
  };
};

/** A sit inside its listing. */
export const sitInListing = sitBase;

/** A sit inside its sitter's profile. */
export const sitInProfile = (marketplace: Marketplace, sit: Sit) => ({
  ...sitBase(marketplace, sit),
  listing: shortListing(marketplace, marketplace.listings.get(sit.listingId)),
});

/** A sit for its owner, its sitter or an applicant. Only the owner sees the applications and messages of others. */
export const sitOf = (marketplace: Marketplace, member: Member, sit: Sit) => {
  const listing = marketplace.listings.get(sit.listingId);
  const sitter = marketplace.profiles.find(sit.profileId);
  const isOwner = listing.ownerId === member.id;
  const applications = isOwner ? marketplace.applicationsFor(sit.id) : [];
  const pending = applications.filter((application) => isPending(marketplace, application));
  const views = (test: (application: Application) => boolean) =>
    applications.filter(test).map((application) => applicationOf(marketplace, member, application));
  const recentApplications = views((application) => !isInvitation(application));
  const sitterId = isOwner ? sitter?.sitterId : member.id;
  return {
    ...sitInProfile(marketplace, sit),
    ...((isOwner || sitter?.sitterId === member.id) && {
      feedbackRequest: sit.feedbackRequest,
      reviewRequest: sit.reviewRequest,
      welcomeGuideStatus: sit.guide,
    }),
    newMessagesCount: 0,
    ...(sitterId && lastMessageOf(marketplace, member, { ownerId: listing.ownerId, sitterId })),
    ...(isOwner && {
      recentApplications,
      recentInvitations: views(isInvitation),
      invitationsCount: applications.filter((one) => isInvitation(one) && !isClosed(one)).length,
      pendingApplicationsCount: pending.length,
      applicantAvatarPhotoIds: pending.map(({ profileId }) => {
        const { sitterId: applicant } = marketplace.profiles.get(profileId);
        return marketplace.members.get(applicant).photo?.publicId ?? '';
      }),
      applicantsNewMessagesCount: recentApplications.reduce((sum, one) => sum + one.newMessagesCount, 0),
    }),
  };
};

type Scores = Pick<Review, 'organised' | 'reliable' | 'selfSufficient' | 'tidy' | 'petCare'>;

/** The mean of all ratings. 0 means that a criterion was not rated. */
export const scoreOf = ({ organised, reliable, selfSufficient, tidy, petCare }: Scores) => {
  const rated = [organised, reliable, selfSufficient, tidy, petCare].filter((score) => score > 0);
  return rated.length === 0 ? 0 : rated.reduce((sum, score) => sum + score, 0) / rated.length;
};
