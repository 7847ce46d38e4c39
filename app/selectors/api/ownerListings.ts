import { lookUp, lookUpAll } from '../../model/lookUp';
import { joinPhotos } from '../../model/normalisers/listings';
import type { Id } from '../../model/records/common';
import type { OwnerListing } from '../../model/records/listings';
import type { RootState } from '../../store/types';
import { assignmentsDateSortHelper } from '../dateSort';
import { noItems } from '../empty';
import { createSelector } from '../memoised';

/** The record may consist only of dates or a welcome guide, if these were loaded before the listing itself. */
export const getOwnerListing = (state: RootState, listingId: Id) =>
  lookUp(state.api.owner.listings.data, listingId);

/** Sorted by id, because JavaScript lists numeric keys in ascending order. */
export const getOwnerListings = createSelector([(state) => state.api.owner.listings.data], (listings) =>
  Object.values(listings).filter(({ id }) => id),
);

/** Returns the owner's first listing if no id is given. */
export function getListing(state: RootState, listingId?: Id): OwnerListing | undefined {
  const listing = listingId ? getOwnerListing(state, listingId) : getOwnerListings(state)[0];
  return listing?.id ? listing : undefined;
}

/**
 * The listing that was published last. If there are several, it is the first of them. If none has a date, it is the last
 * listing.
 */
export const getOwnerLastUpdatedListings = createSelector([getOwnerListings], (listings) =>
  listings.reduce<OwnerListing | undefined>(
    (latest, listing) =>
      latest?.publishedDate && (listing.publishedDate ?? '') <= latest.publishedDate ? latest : listing,
    undefined,
  ),
);

/** The listing's open sits, sorted by start date, latest first. */
export const getOwnerListingOpenAssignments = createSelector(
  [
    (state) => state.api.owner.assignments.data,
    (state: RootState, listingId: Id) => getOwnerListing(state, listingId)?.openAssignments ?? noItems,
  ],
  (sits, openSits) =>
    assignmentsDateSortHelper(
      lookUpAll(
        sits,
        openSits.map((sit) => (typeof sit === 'string' ? sit : sit.id)),
      ).filter(({ id }) => id),
    ),
);
export const getOwnerListingOpenAssignmentsAscending = createSelector(
  [getOwnerListingOpenAssignments],
  (openSits) => [...openSits].reverse(),
);

/** All details of the listing's pets. The listing itself has only short forms. */
export const getOwnerListingPetsDetails = (state: RootState, listingId: Id) =>
  lookUp(state.api.owner.pets, listingId) ?? noItems;
/** The server may leave the pets out of the listing. Then these are the ones that were loaded separately. */
export const getOwnerListingPets = (state: RootState, listingId: Id) =>
  getListing(state, listingId)?.pets ?? getOwnerListingPetsDetails(state, listingId);
/** The photos of the home and its pets. */
export const getOwnerListingPhotos = createSelector([getListing, getOwnerListingPets], (listing, pets) =>
  joinPhotos(listing?.photos ?? [], pets),
);

/** Undefined until they are loaded. */
export const getOwnerListingPlacesOfInterest = (state: RootState, listingId?: Id) =>
  (listingId ? getOwnerListing(state, listingId) : getListing(state))?.placesOfInterest;

/** Undefined until the guide is loaded, null if the listing isn't in the store. */
export function getOwnerWelcomeGuide(state: RootState, listingId: Id) {
  const listing = getOwnerListing(state, listingId);
  return listing ? listing.welcomeGuide : null;
}

/** @public */
export const getOwnerListingMedias = (state: RootState) => state.api.owner.medias;
/** The address that was loaded last, for any listing. */
export const getOwnerAddress = (state: RootState): { city?: string } | null => state.api.owner.address;
