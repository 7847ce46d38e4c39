import { petOf } from '../../../sandbox/views/listings';
import type { Visits } from '../visit';
import type { World } from '../world';

function firstPet({ listing }: World) {
  const pet = petOf(listing('owner').pets[0]);
  return { ...pet, type: pet.animalSlug };
}

export const profilesVisits: Visits<'profiles'> = {
  SitterProfile: [{ as: 'sitter' }],
  SitterOwnerListing: [{ as: 'sitter', params: ({ listing }) => ({ id: listing('owner').id }) }],
  SitterOwnerListingPet: [{ as: 'sitter', params: firstPet }],
  SitterOwnerListingDetails: [
    {
      as: 'sitter',
      over: ({ listing }) => [{ scene: 'SitterOwnerListing', params: { id: listing('owner').id } }],
      params: ({ listing }) => ({ id: listing('owner').id, homeAndLocation: true }),
    },
  ],
  OwnerSitterProfile: [{ as: 'owner', params: ({ profile }) => ({ id: profile('sitter').id }) }],
  OwnerListingPet: [{ as: 'owner', params: firstPet }],
};
