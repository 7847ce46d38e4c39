/*
 * Describes the visits to listings, pets and profiles as owners and sitters see them. Small
 * helpers turn the world into scene parameters, and two more carry on after the scene has opened,
 * by viewing dates or the calendar. The same listing is visited with and without a membership,
 * because the next step offered differs.
 */
import { petOf } from '../../../sandbox/views/listings';
import type { Phone } from '../phone/phone';
import type { Visits } from '../visit';
import type { World } from '../world';

/**
 * Passes the pet through the sandbox's view and adds its animalSlug as type, keeping the other
 * fields. The listing must have at least one pet.
 */
function firstPet({ listing }: World) {
  const pet = petOf(listing('owner').pets[0]);
  return { ...pet, type: pet.animalSlug };
}

const theListing = ({ listing }: World) => ({ id: listing('owner').id });
const theProfile = ({ profile }: World) => ({ id: profile('sitter').id });

/**
 * nextStep is what the page should offer once the dates are open: a full sitter selects dates, a
 * partial one is asked to get a membership.
 */
async function openDates(phone: Phone, nextStep: string) {
  await phone.press(/^View date/);
  phone.sees(nextStep);
}

/**
 * Accepts any text that ends in a space and a year from 2000 to 2099, so it does not depend on the
 * current month.
 */
async function openCalendar(phone: Phone) {
  await phone.press('View');
  phone.sees(/ 20\d\d$/);
}

export const profilesVisits: Visits<'profiles'> = {
  SitterProfile: [{ as: 'sitter', sees: ['About us', 'Edit'], andThen: openCalendar }],
  SitterOwnerListing: [
    {
      as: 'sitter',
      params: theListing,
      sees: ['Feedbacks & sitters', 'Biscuit', 'Pet parent'],
      andThen: (phone) => openDates(phone, 'Select dates to apply'),
    },
    {
      as: 'partial-sitter',
      params: theListing,
      andThen: (phone) => openDates(phone, 'Get membership to apply'),
    },
    {
      as: 'sitter',
      variant: 'bare',
      // Leaves out photos, pets and coordinates together, to show the page with as little as
      // possible.
      given: ({ make }) =>
        make.listing(make.owner({ name: 'Bare Home', hasPhoto: false }), {
          photos: [],
          pets: [],
          hasCoordinates: false,
        }),
      // The key follows from the name given above, 'Bare Home' becoming bare.home.
      params: ({ listing }) => ({ id: listing('bare.home').id }),
      sees: ['Pet parent', 'Currently not in need of a sitter'],
    },
  ],
  SitterOwnerListingPet: [
    { as: 'sitter', params: firstPet, sees: ['My food guide', 'My vet’s details'] },
    { as: 'sitter', variant: 'only a name', params: () => ({ id: '1', name: 'Pip' }), sees: ['Pip'] },
  ],
  SitterOwnerListingDetails: [
    {
      as: 'sitter',
      // Adds the flag for the wanted part to the same listing id.
      params: (world) => ({ ...theListing(world), homeAndLocation: true }),
      sees: ['About this home', 'House'],
    },
  ],
  OwnerSitterProfile: [
    { as: 'owner', params: theProfile, sees: ['Reviews', 'Invite to sit'], andThen: openCalendar },
    { as: 'partial-owner', params: theProfile, sees: ['Get membership to invite'] },
  ],
  OwnerListingPet: [{ as: 'owner', params: firstPet, sees: ['My food guide'] }],
};
