import type { Assignment } from './assignments';
import type { AnimalGroup, Country } from './common';
import type { Listing } from './listings';
import type { User } from './members';
import type { Partner, Profile } from './profiles';

/**
 * What the server sends, as far as the app reads it. A stored record that is laid under a newer payload has this
 * shape too, so both vocabularies may stand side by side.
 */
export interface ServerAssignment extends Assignment {
  /** Other names of `isReviewing` and `isConfirmed`. */
  reviewing?: boolean;
  confirmed?: boolean;
  /** Other names of `applicationsCount` and `newMessagesCount`. */
  numberOfApplicants?: number;
  applicantsNewMessagesCount?: number;
  profile?: ServerProfile;
  listing?: ServerListing;
}

export interface ServerListing extends Omit<Listing, 'localAttractions'> {
  user?: User;
  /** Some replies hold their number in place of the list. */
  localAttractions?: string[] | number;
  published?: string;
  assignments?: ServerAssignment[];
}

export interface ServerProfile extends Omit<Profile, 'partner'> {
  user?: User;
  partner?: Partial<Partner>;
  partnerFirstName?: string;
  partnerSex?: string;
  partnerBirthDate?: string;
  partnerOccupation?: string;
  partnerOccupationType?: string;
  travellingWithChildren?: string[];
  childrenAgeGroupsList?: string[];
  /** The type of the police check, where the reply does not embed it. */
  policy?: string;
  policeCheckDate?: string;
  preferences?: { localAttractions?: string[]; countries?: Country[] };
  countries?: Country[];
  animalExperience?: AnimalGroup[];
  assignments?: ServerAssignment[];
}
