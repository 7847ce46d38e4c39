import { notify } from '../../marketplace/conversations';
import type { Marketplace } from '../../marketplace/marketplace';
import type { Member, Sit } from '../../marketplace/records';
import { GENERAL, invalid, notFound } from '../../server/refusal';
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

export const confirmedSitter = (marketplace: Marketplace, sit: Sit): string => {
  if (!sit.profileId) throw invalid(GENERAL, 'These dates have no sitter.');
  return marketplace.profiles.get(sit.profileId).sitterId;
};

export const ownSits = ({ marketplace, member }: Access): Sit[] =>
  marketplace.listingsOf(member.id).flatMap(({ id: listingId }) => marketplace.sitsOf(listingId));

/** Tells the confirmed sitter what happened around a sit. */
export const tellAbout = (marketplace: Marketplace, member: Member, sit: Sit, type: string) =>
  notify(marketplace, confirmedSitter(marketplace, sit), member.id, {
    type,
    about: { ownerId: member.id, sitterId: confirmedSitter(marketplace, sit), listingId: sit.listingId },
    body: { assignmentId: sit.id, startDate: sit.startDate, endDate: sit.endDate },
  });
