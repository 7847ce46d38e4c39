import { lookUp, lookUpAll } from '../../model/lookUp';
import type { Id } from '../../model/records/common';
import type { OwnerListing } from '../../model/records/listings';
import type { RootState } from '../../store/types';
import { assignmentsDateSortHelper } from '../dateSort';
import { noItems } from '../empty';
import { createSelector } from '../memoised';

/** Perhaps no more than its dates or its guide, which may have come without the listing itself. */
export const getOwnerListing = (state: RootState, listingId: Id) =>
  lookUp(state.api.owner.listings.data, listingId);

/** By ascending id: JavaScript lists keys that are numbers in that order. */
export const getOwnerListings = createSelector([(state) => state.api.owner.listings.data], (listings) =>
  Object.values(listings).filter(({ id }) => id),
);

/** Without an id the owner's first listing. */
export function getListing(state: RootState, listingId?: Id): OwnerListing | undefined {
  const listing = listingId ? getOwnerListing(state, listingId) : getOwnerListings(state)[0];
  return listing?.id ? listing : undefined;
}

/** The listing that was published last, the first of several; without any date the last listing. */
export const getOwnerLastUpdatedListings = createSelector([getOwnerListings], (listings) =>
  listings.reduce<OwnerListing | undefined>(
    (latest, listing) =>
      latest?.publishedDate && (listing.publishedDate ?? '') <= latest.publishedDate ? latest : listing,
    undefined,
  ),
);

/** As stored, the latest start first. */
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

export const getOwnerListingPets = (state: RootState, listingId?: Id) =>
  getListing(state, listingId)?.pets ?? noItems;
/** Everything the owner tells of them; the listing holds short forms. */
export const getOwnerListingPetsDetails = (state: RootState, listingId: Id) =>
  lookUp(state.api.owner.pets, listingId) ?? noItems;

/** Absent until they are loaded. */
export const getOwnerListingPlacesOfInterest = (state: RootState, listingId?: Id) =>
  (listingId ? getOwnerListing(state, listingId) : getListing(state))?.placesOfInterest;

/** Absent until it is loaded; null without its listing. */
export function getOwnerWelcomeGuide(state: RootState, listingId: Id) {
  const listing = getOwnerListing(state, listingId);
  return listing ? listing.welcomeGuide : null;
}

/** @public */
export const getOwnerListingMedias = (state: RootState) => state.api.owner.medias;
/** Of the listing whose address was asked for last. */
export const getOwnerAddress = (state: RootState): { city?: string } | null => state.api.owner.address;
