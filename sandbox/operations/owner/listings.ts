/*
 * Serves an owner's listings with their pets, places of interest and welcome guides, and publishes
 * complete listings. The text of a welcome guide belongs to the listing, while each sit has a
 * small `guide` record that says whether its sitter may read that text. Routes for one listing
 * start from `ownListing`, and those for one sit from `ownSit`.
 */
import { notifyAboutSit } from '../../marketplace/conversations';
import type { Sit } from '../../marketplace/records';
import { emptyGuide } from '../../marketplace/welcomeGuides';
import { GENERAL, invalid, notFound } from '../../server/errorReply';
import { flag, optional, read } from '../../server/input';
import { signedIn } from '../../server/operation';
import { listingOf, petOf } from '../../views/listings';
import { ownListing } from '../access';
import { LISTING, ownSit } from './access';

/**
 * Stores the default record on the sit, so changes that a caller makes to the result are kept.
 */
const guideOf = (sit: Sit): NonNullable<Sit['guide']> => {
  sit.guide ??= { shared: false, requested: false };
  return sit.guide;
};

export const ownerListingOperations = [
  signedIn('GET owner/listings/', ({ marketplace, member }) =>
    marketplace.listingsOf(member.id).map((listing) => listingOf(marketplace, member, listing)),
  ),
  signedIn(`GET ${LISTING}`, (call) => listingOf(call.marketplace, call.member, ownListing(call))),
  signedIn(`POST ${LISTING}publish/`, (call) => {
    const listing = ownListing(call);
    if (listing.isIncomplete) throw invalid(GENERAL, 'This listing is not complete.');
    listing.publishedDate = call.marketplace.clock.ago(0);
    return { id: listing.id, publishedDate: listing.publishedDate };
  }),
  signedIn(`GET ${LISTING}pets/`, (call) => ownListing(call).pets.map(petOf)),
  signedIn(`GET ${LISTING}pets/:id/photos/`, (call) => {
    const pet = ownListing(call).pets.find((candidate) => candidate.id === call.params.id);
    if (!pet) throw notFound();
    return pet.photos;
  }),
  signedIn(`GET ${LISTING}places-of-interest/`, (call) => ownListing(call).placesOfInterest),
  signedIn(`GET ${LISTING}welcome-guide/`, (call) => {
    const { welcomeGuide } = ownListing(call);
    if (!welcomeGuide) throw notFound();
    return welcomeGuide;
  }),
  signedIn(`POST ${LISTING}welcome-guide/`, (call) => {
    const listing = ownListing(call);
    // Repeating the request returns the existing guide and does not empty it.
    listing.welcomeGuide ??= emptyGuide();
    return listing.welcomeGuide;
  }),

  /** Prepares the guide for one set of dates; the sitter reads it once it is shared. */
  signedIn('POST owner/assignments/:assignmentId/welcome-guide-details/', (call) => guideOf(ownSit(call))),
  signedIn('PUT owner/assignments/:assignmentId/welcome-guide-details/', (call) => {
    // A body without `share` means "share it".
    const { share = true } = read(call.body, { share: optional(flag) });
    const sit = ownSit(call);
    const guide = guideOf(sit);
    // A sit without a sitter has nobody to tell, but its guide can be shared in advance.
    if (share && sit.profileId) notifyAboutSit(call.marketplace, sit, 'owner', 'welcomeguide-received');
    guide.shared = share;
    // The sitter's welcome guide route checks `publishedAt`, so clearing it withdraws the guide.
    guide.publishedAt = share ? call.marketplace.clock.ago(0) : undefined;
    return guide;
  }),
];
