import type { Sit } from '../../marketplace/records';
import { notFound } from '../../server/errorReply';
import type { Access } from '../access';

export const LISTING = 'owner/listings/:listingId/';

/** The records that an address names; another member's are not found. */
export const ownSit = ({ marketplace, member, params }: Access): Sit => {
  const sit = marketplace.sits.get(params.assignmentId);
  const listing = marketplace.listings.get(sit.listingId);
  const isMisplaced = params.listingId !== undefined && params.listingId !== listing.id;
  if (listing.ownerId !== member.id || isMisplaced) throw notFound();
  return sit;
};

export const ownSits = ({ marketplace, member }: Access): Sit[] =>
  marketplace.listingsOf(member.id).flatMap(({ id: listingId }) => marketplace.sitsOf(listingId));
