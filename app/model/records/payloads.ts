import type { Assignment } from './assignments';
import type { AnimalGroup, Country } from './common';
import type { Listing } from './listings';
import type { User } from './members';
import type { FavouriteCountry, Partner, Profile } from './profiles';

/**
 * Records as the server sends them, with the fields that the app reads. A stored record that was merged with a newer
 * payload has the same type, so both names of a field may occur.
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
  /** Some replies have the number of attractions instead of the list. */
  localAttractions?: string[] | number;
  published?: string;
  assignments?: ServerAssignment[];
}

/** A country in which a sitter would like to sit, with `name` and `slug` or with `countryName` and `countrySlug`. */
export type ServerCountry = FavouriteCountry & Country;

export interface ServerProfile extends Omit<Profile, 'partner' | 'favouriteCountries'> {
  user?: User;
  partner?: Partial<Partner>;
  partnerFirstName?: string;
  partnerSex?: string;
  partnerBirthDate?: string;
  partnerOccupation?: string;
  partnerOccupationType?: string;
  travellingWithChildren?: string[];
  childrenAgeGroupsList?: string[];
  /** The type of the police check, if the reply has no `policeCheck`. */
  policy?: string;
  policeCheckDate?: string;
  preferences?: { localAttractions?: string[]; countries?: ServerCountry[] };
  /** Other names of `preferences.countries`. */
  countries?: ServerCountry[];
  favouriteCountries?: ServerCountry[];
  animalExperience?: AnimalGroup[];
  assignments?: ServerAssignment[];
}
