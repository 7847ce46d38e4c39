import type { Sit } from '../../marketplace/records';
import { notFound } from '../../server/errorReply';
import type { Access } from '../access';

export const LISTING = 'owner/listings/:listingId/';

/** These functions find the records in a URL. They throw "not found" for those of another member. */
export const ownSit = ({ marketplace, member, params }: Access): Sit => {
  const sit = marketplace.sits.get(params.assignmentId);
  const listing = marketplace.listings.get(sit.listingId);
  const isMisplaced = params.listingId !== undefined && params.listingId !== listing.id;
  if (listing.ownerId !== member.id || isMisplaced) throw notFound();
  return sit;
};

export const ownSits = ({ marketplace, member }: Access): Sit[] =>
  marketplace.listingsOf(member.id).flatMap(({ id: listingId }) => marketplace.sitsOf(listingId));
