/*
 * Looks up the signed-in member's own listing or profile, and throws "not found" if there is none,
 * so that operations can use the result without further checks.
 */
import type { Listing, Profile } from '../marketplace/records';
import { notFound } from '../server/errorReply';
import type { MemberCall } from '../server/operation';

export type Access = Pick<MemberCall, 'marketplace' | 'member' | 'params'>;

/** Throws "not found" for the listing of another member. */
export const ownListing = ({ marketplace, member, params }: Access): Listing => {
  const listing = marketplace.listings.get(params.listingId);
  // The same error as for an unknown id, so the reply doesn't reveal that the listing exists.
  if (listing.ownerId !== member.id) throw notFound();
  return listing;
};

export const ownProfile = ({ marketplace, member }: Access): Profile => {
  const profile = marketplace.profileOf(member.id);
  if (!profile) throw notFound();
  return profile;
};
