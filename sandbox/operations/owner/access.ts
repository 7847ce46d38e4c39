import type { Sit } from '../../marketplace/records';
import { notFound } from '../../server/errorReply';
import type { Access } from '../access';

export const LISTING = 'owner/listings/:listingId/';

/**
 * Finds the sit in the URL. Throws "not found" if it belongs to another owner, or to another listing than the one in the URL.
 */
export const ownSit = ({ marketplace, member, params }: Access): Sit => {
  const sit = marketplace.sits.get(params.assignmentId);
  const listing = marketplace.listings.get(sit.listingId);
  const isMisplaced = params.listingId !== undefined && params.listingId !== listing.id;
  if (listing.ownerId !== member.id || isMisplaced) throw notFound();
  return sit;
};

export const ownSits = ({ marketplace, member }: Access): Sit[] =>
  marketplace.listingsOf(member.id).flatMap(({ id: listingId }) => marketplace.sitsOf(listingId));
