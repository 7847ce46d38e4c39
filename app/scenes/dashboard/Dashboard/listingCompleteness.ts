/*
 * Rates how far a listing has been filled in, first by section and then as a whole. Small
 * predicates answer questions about single fields, the section functions combine them into a
 * `sectionStatus`, and `getListingIsEmpty` and `getListingStatus` draw their conclusions from
 * those. All of it is computed from the arguments without shared state, so it can be called in any
 * order.
 */
import { AnimalId } from '../../../model/enums';
import type { OwnerListing, Pet } from '../../../model/records/listings';

/**
 * 'isMissingRequired' means that a section was started but falls short of what review demands.
 * 'isIncomplete' means that the required part is there and only something recommended is lacking,
 * so it doesn't hold a listing back.
 */
export const sectionStatus = {
  isCompleted: 'isCompleted',
  isIncomplete: 'isIncomplete',
  isEmpty: 'isEmpty',
  isMissingRequired: 'isMissingRequired',
} as const;

/**
 * The key `isInReviewDates` has the value 'isInReviewWithDates', so compare with the constant
 * rather than with a string typed after the key.
 */
export const listingStatus = {
  isMissingRequired: 'isMissingRequired',
  isMissingDates: 'isMissingDates',
  isUnpublished: 'isUnpublished',
  isInReviewDates: 'isInReviewWithDates',
  isInReviewNoDates: 'isInReviewNoDates',
  isReviewedDates: 'isReviewedDates',
  isReviewedNoDates: 'isReviewedNoDates',
  isEmpty: 'isEmpty',
} as const;

type Listing = Partial<OwnerListing>;
type Address = { city?: string } | null;
type Pets = readonly Pet[] | null | undefined;
type Dates = readonly unknown[];

const { isCompleted, isIncomplete, isEmpty, isMissingRequired } = sectionStatus;

/**
 * The minimums are inclusive: 50 characters pass and 49 don't. Spaces count, as the text isn't
 * trimmed.
 */
const MIN_TEXT_LENGTH = 50;
const MIN_HOME_PHOTOS = 5;
const MIN_PET_PHOTOS = 2;
const KEPT_IN_GROUPS: readonly number[] = [AnimalId.POULTRY, AnimalId.FISH, AnimalId.FARMANIMAL];

/** Each field is null until the owner has answered the question. "No" is an answer. */
const HOME_QUESTIONS = [
  'wifiAvailable',
  'carRequired',
  'carIncluded',
  'homeType',
  'disabledAccess',
  'familyFriendly',
] as const;

const isLongEnough = (text?: string) => (text?.length ?? 0) >= MIN_TEXT_LENGTH;
const lacksPhotos = ({ photos }: Listing) => (photos?.length ?? 0) < MIN_HOME_PHOTOS;
const isSubmitted = ({ isApproved, inReview }: Listing) => Boolean(isApproved || inReview);

export const profilePhotoIsEmpty = (listing: Listing) =>
  !listing.ownerAvatarPhoto && !listing.user?.profilePhoto;
export const introductionIsValid = (listing: Listing) => isLongEnough(listing.introduction);
export const locationIsEmpty = (listing: Listing) => listing.location?.name === undefined;
export const addressIsEmpty = (address: Address) => !address?.city;
export const localAttractionsIsEmpty = (listing: Listing) => !listing.localAttractions?.length;
/** @public */
export const wifiAvailableIsEmpty = (listing: Listing) => listing.wifiAvailable === null;
/** @public */
export const carRequiredIsEmpty = (listing: Listing) => listing.carRequired === null;
export const featuresIsValid = (listing: Listing) => isLongEnough(listing.features);
export const petsIsEmpty = (pets: Pets) => !pets?.length;
export const responsibilitiesIsValid = (listing: Listing) => isLongEnough(listing.responsibilities);
export const titleIsEmpty = (listing: Listing) => !listing.title;
/**
 * This and the next function divide the same shortage by submission, so they are never both true.
 * With four photos, a draft is required to add one, while a listing in review or approved is only
 * advised to. With five, neither applies.
 */
export const isPhotoRequired = (listing: Listing) => lacksPhotos(listing) && !isSubmitted(listing);
export const isPhotoRecommended = (listing: Listing) => lacksPhotos(listing) && isSubmitted(listing);

/** Whether a pet of this kind needs a name and photos of its own. */
export const hasPetRequiredFields = (animalId?: number | string) =>
  !KEPT_IN_GROUPS.includes(Number.parseInt(String(animalId), 10));

/**
 * Kinds kept in groups pass without a name or photos. A missing kind parses to NaN, which is not
 * among them, so such a pet needs both.
 */
const petIsValid = ({ animalId, name, photos }: Pet) =>
  !hasPetRequiredFields(animalId) || (Boolean(name) && (photos?.length ?? 0) >= MIN_PET_PHOTOS);

export function getAboutStatus(listing: Listing) {
  if (!listing.introduction) return isEmpty;
  if (!introductionIsValid(listing)) return isMissingRequired;
  return profilePhotoIsEmpty(listing) ? isIncomplete : isCompleted;
}

export function getLocationStatus(listing: Listing, address: Address) {
  const missing = [locationIsEmpty(listing), addressIsEmpty(address)];
  // The section counts as empty only if the place name, the city and the attractions are all
  // missing. Attractions alone, or a name without a city, already make it 'isMissingRequired'.
  if (missing.every(Boolean) && localAttractionsIsEmpty(listing)) return isEmpty;
  if (missing.some(Boolean)) return isMissingRequired;
  return localAttractionsIsEmpty(listing) ? isIncomplete : isCompleted;
}

export function getHomeStatus(listing: Listing) {
  // Only null counts as unanswered. A field that is absent from a partial listing is undefined and
  // passes as answered, so `{}` is rated 'isMissingRequired' here and not 'isEmpty'.
  const unanswered = HOME_QUESTIONS.filter((question) => listing[question] === null).length;
  if (!listing.photos?.length && !listing.features && unanswered === HOME_QUESTIONS.length) return isEmpty;
  if (isPhotoRequired(listing) || !featuresIsValid(listing)) return isMissingRequired;
  return isPhotoRecommended(listing) || unanswered > 0 ? isIncomplete : isCompleted;
}

export function getPetsStatus(pets: Pets) {
  if (petsIsEmpty(pets)) return isEmpty;
  // A single invalid pet holds back the whole section, however complete the others are.
  return pets?.every(petIsValid) ? isCompleted : isMissingRequired;
}

export function getResponsibilitiesStatus(listing: Listing) {
  if (!listing.responsibilities) return isEmpty;
  return responsibilitiesIsValid(listing) ? isCompleted : isMissingRequired;
}

export const getTitleStatus = (listing: Listing) => (titleIsEmpty(listing) ? isEmpty : isCompleted);
export const getDatesStatus = (dates: Dates) => (dates.length ? isCompleted : isEmpty);

/** The sections that must be filled in before a listing can be sent for review. */
const getRequiredSections = (listing: Listing) => [
  getAboutStatus(listing),
  getHomeStatus(listing),
  getPetsStatus(listing.pets),
  getResponsibilitiesStatus(listing),
  getTitleStatus(listing),
];

/**
 * Location and dates count here although review doesn't require them, so a city or one date is
 * enough to end emptiness. A profile photo alone is not, because `getAboutStatus` looks for an
 * introduction first.
 */
export const getListingIsEmpty = (listing: Listing, dates: Dates, address: Address) =>
  [...getRequiredSections(listing), getLocationStatus(listing, address), getDatesStatus(dates)].every(
    (status) => status === isEmpty,
  );

export function getListingStatus(listing: Listing, dates: Dates) {
  const hasDates = getDatesStatus(dates) === isCompleted;
  // Approval outranks review, and both outrank the content: an approved listing with blank
  // sections is still reported as reviewed. Only a listing that is neither is judged by its
  // sections, where a missing location doesn't count.
  if (listing.isApproved) return hasDates ? listingStatus.isReviewedDates : listingStatus.isReviewedNoDates;
  if (listing.inReview) return hasDates ? listingStatus.isInReviewDates : listingStatus.isInReviewNoDates;
  const isReady = getRequiredSections(listing).every(
    (status) => status === isCompleted || status === isIncomplete,
  );
  if (!isReady) return listingStatus.isMissingRequired;
  return hasDates ? listingStatus.isUnpublished : listingStatus.isMissingDates;
}
