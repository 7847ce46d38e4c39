/*
 * Turns the server's listing into a stored one that uses the app's own keywords. getListing draws
 * on the helpers here for the amenities, the pets and their counts, the joined photos and the sits
 * sorted by phase. Each sit goes through getAssignment together with the listing, so that it
 * carries the fields of its home and owner.
 */
import {
  isCurrentAssignment,
  isOpenOrLastMinuteAssignment,
  isOpenPublishedAssignment,
  isPastAssignment,
  isUpcomingAssignment,
} from '../assignments';
import { animalMapping, commonKeywordMapping } from '../keywords';
import type { AnimalGroup, Media } from '../records/common';
import type { Listing, Pet } from '../records/listings';
import type { OwnerFields } from '../records/members';
import type { ServerListing } from '../records/payloads';
import { getAnimals } from './animals';
import { getAssignment } from './assignments';
import { getOwner } from './members';
import { type AllFields, normaliser } from './normaliser';

/**
 * A value that isn't a list, such as the number 3, gives an empty list, so that callers can map
 * the result directly.
 */
export const getLocalAttractions = (value: ServerListing['localAttractions']) =>
  Array.isArray(value) ? value : [];

/** Keys of what the home offers, in the order in which they are shown. */
export function getAmenities(listing: ServerListing): string[] {
  const { homeType, wifiAvailable } = listing;
  // A condition that fails leaves false or undefined in the list, and the filter at the end
  // removes it. "none" needs its own check for wifi because it is a truthy string.
  return [
    homeType && commonKeywordMapping(homeType),
    listing.disabledAccess && 'disabledAccess',
    wifiAvailable && wifiAvailable !== 'none' && commonKeywordMapping(wifiAvailable),
    listing.familyFriendly && 'familyFriendly',
    ...getLocalAttractions(listing.localAttractions).map((attraction) => commonKeywordMapping(attraction)),
    listing.carRequired && 'carRequired',
    listing.carIncluded && 'carIncluded',
  ].filter((amenity): amenity is string => Boolean(amenity));
}

/**
 * Uses || so that an empty string falls through to the next source. The type comes first, so a pet
 * that getPet has already handled keeps its kind.
 */
const getKind = (pet: Pet) => pet.type || pet.animal?.name || pet.animalSlug;

/**
 * A pet without a name gets its kind before mapping: with only the animalSlug "cat" it is named
 * "cat", and with only the animal "Dog" it is named "Dog" and has the type "dog".
 */
const getPet = (pet: Pet): Pet => ({
  ...pet,
  name: pet.name || getKind(pet),
  type: animalMapping(getKind(pet)),
  photos: pet.photos ?? [],
});

/**
 * A Map keeps the order of insertion, so the groups follow the first pet of each kind: Dog, cat,
 * Dog gives dog 2, then cat 1. Pets of unknown kind share one group.
 */
function countByKind(pets: readonly Pet[]): AnimalGroup[] {
  const counts = new Map<string | undefined, number>();
  for (const kind of pets.map(getKind)) counts.set(kind, (counts.get(kind) ?? 0) + 1);
  return [...counts].map(([kind, count]) => ({ slug: animalMapping(kind), count }));
}

/** The home's photos and then those of its pets; a photo that belongs to both, or to two pets, comes once. */
export function joinPhotos(own: readonly Media[], pets: readonly Pet[]) {
  // A copy, because pushing onto `own` would change the caller's payload.
  const photos = [...own];
  const ids = new Set(photos.map(({ id }) => id));
  for (const photo of pets.flatMap((pet) => pet.photos ?? [])) {
    // The ids grow along with the list, so a photo shared by two pets is caught as well. Home and
    // garden, followed by the pets' p1, garden and p1, give home, garden, p1.
    if (!ids.has(photo.id)) photos.push(photo);
    ids.add(photo.id);
  }
  return photos;
}

function getSits(listing: ServerListing) {
  // Don't shorten this to map(getAssignment): the index would then arrive as the listing.
  const sits = listing.assignments?.map((sit) => getAssignment(sit, listing));
  // Without sits in the payload, the open and past lists are empty while the other two are
  // undefined. A sit can be in both of the first two lists.
  return {
    openAssignments: sits?.filter(isOpenOrLastMinuteAssignment) ?? [],
    publishedAssignment: sits?.filter(isOpenPublishedAssignment),
    pastAssignments: sits?.filter(isPastAssignment) ?? [],
    upcomingAssignments: sits?.filter((sit) => isCurrentAssignment(sit) || isUpcomingAssignment(sit)),
  };
}

type StoredListing = AllFields<Listing, keyof OwnerFields | 'selectedAnimals'>;

/**
 * Also accepts a stored listing that was merged with a newer payload. Its keywords are already keys of the app, and mapping
 * leaves such keys unchanged.
 */
export const getListing = normaliser((listing: ServerListing): StoredListing => {
  const { pets, animals, photos } = listing;
  // Pets take precedence over `animals`, which counts only if there is no list of pets. The main
  // photo comes from the home's own photos, never from a pet's. The owner is spread last, so the
  // user's id wins over `ownerId`, which remains if there is no user.
  return {
    id: listing.id,
    title: listing.title,
    introduction: listing.introduction,
    home: listing.home,
    responsibilities: listing.responsibilities,
    features: listing.features,
    location: listing.location,
    isApproved: listing.isApproved,
    inReview: listing.inReview,
    isIncomplete: listing.isIncomplete,
    publishedDate: listing.published || listing.publishedDate,
    homeType: commonKeywordMapping(listing.homeType),
    wifiAvailable: commonKeywordMapping(listing.wifiAvailable),
    disabledAccess: listing.disabledAccess,
    familyFriendly: listing.familyFriendly,
    carRequired: listing.carRequired,
    carIncluded: listing.carIncluded,
    localAttractions: getLocalAttractions(listing.localAttractions).map((word) => commonKeywordMapping(word)),
    amenities: getAmenities(listing),
    animals: pets ? countByKind(pets) : animals && getAnimals(animals),
    pets: pets?.map(getPet),
    photos: joinPhotos(photos ?? [], pets ?? []),
    mainPhoto: photos?.[0],
    videos: listing.videos,
    ...getSits(listing),
    ownerId: listing.ownerId,
    ...getOwner(listing.user),
  };
});
