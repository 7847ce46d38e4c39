import type { Marketplace } from '../marketplace/marketplace';
import type { Listing, Member, Pet, Sit } from '../marketplace/records';
import { userOf } from './account';
import { ANIMAL_IDS, animalsOf, sitInListing, sitOf } from './sits';

export const petOf = ({ animal, details, ...pet }: Pet) => ({
  ...pet,
  animalId: ANIMAL_IDS[animal],
  animalSlug: animal,
  animal: { name: animal, slug: animal },
  ...details,
});

/** Private dates are visible only to the owner and to invited sitters. */
export const isVisibleTo = (marketplace: Marketplace, member: Member | undefined, sit: Sit): boolean => {
  if (!sit.isPrivate || marketplace.listings.get(sit.listingId).ownerId === member?.id) return true;
  const profileId = member && marketplace.profileOf(member.id)?.id;
  return (
    profileId !== undefined &&
    marketplace.applicationsFor(sit.id).some((application) => application.profileId === profileId)
  );
};

export const listingOf = (marketplace: Marketplace, member: Member, listing: Listing) => {
  const { welcomeGuide, placesOfInterest, pets, ...own } = listing;
  const isOwner = listing.ownerId === member.id;
  const sits = marketplace.sitsOf(listing.id).filter((sit) => isVisibleTo(marketplace, member, sit));
  return {
    ...own,
    published: listing.publishedDate,
    user: userOf(marketplace, marketplace.members.get(listing.ownerId)),
    animals: animalsOf(listing),
    pets: pets.map(petOf),
    assignments: sits.map((sit) =>
      isOwner ? sitOf(marketplace, member, sit) : sitInListing(marketplace, sit),
    ),
  };
};
