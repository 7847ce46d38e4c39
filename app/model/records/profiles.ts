import type { VerificationLevel, VerificationStatus } from '../enums';
import type { Assignment } from './assignments';
import type { AnimalGroup, DateRange, Location, Media } from './common';
import type { SitterFields } from './members';
import type { Reference } from './reviews';

/** Someone who travels with the sitter. */
export interface Partner {
  /** Empty when the sitter travels without a partner. */
  firstName: string;
  lastName?: string;
  sex?: string;
  birthDate?: string;
  occupation?: string;
  occupationType?: string;
}

export interface CompletedVerifications {
  hasVerifiedEmail?: boolean;
  hasVerifiedPhone?: boolean;
  hasVerifiedIdCheck?: boolean;
  hasVerifiedCriminalBackgroundCheck?: boolean;
}

interface Check {
  status?: VerificationStatus;
  checkId?: string;
}

/** How far each of the signed-in sitter's own checks has come, by level. */
export interface Verifications {
  basic?: {
    email?: Check;
    phone?: Check & { number?: string };
    /** References asked for from people outside. */
    external?: Check & { count?: number; pending?: object[] };
  };
  standard?: { identityCheck?: Check & { identity?: Check; document?: Check } };
  enhanced?: { criminalCheck?: Check & { price?: number } };
}

/** The sitter's accounts elsewhere; the identifier stands in the address of their page there. */
export interface SocialVerifications {
  linkedin?: { platformIdentifier?: string };
  airbnb?: { platformIdentifier?: string };
}

export interface PoliceCheck {
  type?: string;
  issueDate?: string;
}

/** A period in which a sitter is free, or is not. */
export interface AvailabilityPeriod extends DateRange {
  id?: string;
  available?: boolean;
  approximateDates?: boolean;
}

/** A country that a sitter would like to sit in, in the form of its source. */
export interface FavouriteCountry {
  id?: string;
  name?: string;
  slug?: string;
  countryName?: string;
  countrySlug?: string;
}

/** A sitter. */
export interface Profile extends SitterFields {
  id: string;
  title?: string;
  introduction?: string;
  motivation?: string;
  location?: Location;
  sex?: string;
  birthDate?: string;
  occupation?: string;
  occupationType?: string;
  partner?: Partner;
  /** Age groups, such as "1-3 years". */
  children?: string[];
  withChildren?: boolean;
  experience?: boolean;
  hasExperience?: boolean;
  relevantExperience?: string;
  animals?: AnimalGroup[];
  localAttractions?: string[];
  favouriteCountries?: FavouriteCountry[];
  policeCheck?: PoliceCheck;
  verificationLevel?: VerificationLevel;
  completedVerifications?: CompletedVerifications;
  socialVerifications?: SocialVerifications;
  references?: Reference[];
  referencesCount?: number;
  referencesAverageScore?: number;
  reviewsCount?: number;
  reviewsAverageScore?: number;
  pastAssignments?: Assignment[];
  availableDates?: AvailabilityPeriod[];
  unavailableDates?: AvailabilityPeriod[];
  photos?: Media[];
  mainPhoto?: Media;
  videos?: Media[];
  completedSteps?: unknown;
  isIncomplete?: boolean;
  isPartiallyFilled?: boolean;
}
