import type { Marketplace } from './marketplace';
import type { Listing, Member, Profile, Sit } from './records';

/** A home that its owner has not described yet; unanswered questions are null. */
export const newListing = (
  marketplace: Marketplace,
  ownerId: string,
  given: Partial<Listing> = {},
): Listing =>
  marketplace.listings.add({
    id: marketplace.listings.newId(),
    ownerId,
    title: '',
    introduction: '',
    home: '',
    features: '',
    responsibilities: '',
    homeType: null,
    wifiAvailable: null,
    localAttractions: [],
    disabledAccess: null,
    familyFriendly: null,
    carRequired: null,
    carIncluded: null,
    isApproved: false,
    inReview: false,
    isIncomplete: true,
    photos: [],
    pets: [],
    placesOfInterest: [],
    ...given,
  });

/** A profile that its sitter has not filled in yet. */
export const newProfile = (
  marketplace: Marketplace,
  sitterId: string,
  given: Partial<Profile> = {},
): Profile =>
  marketplace.profiles.add({
    id: marketplace.profiles.newId(),
    sitterId,
    title: '',
    occupation: '',
    occupationType: '',
    introduction: '',
    motivation: '',
    experience: '',
    relevantExperience: '',
    hasExperience: false,
    localAttractions: [],
    countries: [],
    animals: [],
    verificationLevel: 'basic',
    socialVerifications: {},
    photos: [],
    references: [],
    availabilities: [],
    isIncomplete: true,
    isPartiallyFilled: false,
    ...given,
  });

export const newSit = (
  marketplace: Marketplace,
  given: Pick<Sit, 'listingId' | 'startDate' | 'endDate'> & Partial<Sit>,
): Sit =>
  marketplace.sits.add({
    id: marketplace.sits.newId(),
    isPrivate: false,
    isReviewing: false,
    isApproximateDates: false,
    isDeleted: false,
    boostedCount: 0,
    ...given,
  });

/** Creates an empty listing, an empty profile or both, if the type of membership needs them and the member has none yet. */
export const createMissingRecords = (marketplace: Marketplace, { id, membership }: Member): void => {
  const { membershipType } = membership;
  if (membershipType !== 'housesitter' && !marketplace.listingsOf(id)[0]) newListing(marketplace, id);
  if (membershipType !== 'homeowner' && !marketplace.profileOf(id)) newProfile(marketplace, id);
};
