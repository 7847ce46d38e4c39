/*
 * Maps the names of the profile scenes to their components. Entries are functions, so a component
 * is read when its route is asked for and not while this object is being built.
 */
import type { SceneRoutes } from '../sceneRoutes';
import { OwnerSitterProfile } from './OwnerSitterProfile';
import { OwnerListingPet, SitterOwnerListingPet } from './pet/PetPage';
import { SitterOwnerListing } from './SitterOwnerListing';
import { SitterOwnerListingDetails } from './SitterOwnerListingDetails';
import { SitterProfile } from './SitterProfile';

export const profilesRoutes: SceneRoutes<'profiles'> = {
  SitterProfile: () => SitterProfile,
  SitterOwnerListing: () => SitterOwnerListing,
  SitterOwnerListingPet: () => SitterOwnerListingPet,
  SitterOwnerListingDetails: () => SitterOwnerListingDetails,
  OwnerSitterProfile: () => OwnerSitterProfile,
  OwnerListingPet: () => OwnerListingPet,
};
