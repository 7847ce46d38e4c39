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

/** The state of the signed-in sitter's own checks, by level. */
export interface Verifications {
  basic?: {
    email?: Check;
    phone?: Check & { number?: string };
    /** References that the sitter has requested from people outside the marketplace. */
    external?: Check & { count?: number; pending?: object[] };
  };
  standard?: { identityCheck?: Check & { identity?: Check; document?: Check } };
  enhanced?: { criminalCheck?: Check & { price?: number } };
}

/** The sitter's accounts on other sites. The identifier is part of the URL of the sitter's page there. */
export interface SocialVerifications {
  linkedin?: { platformIdentifier?: string };
  airbnb?: { platformIdentifier?: string };
}

export interface PoliceCheck {
  type?: string;
  issueDate?: string;
}

/** A period in which a sitter is available, or isn't. */
export interface AvailabilityPeriod extends DateRange {
  id?: string;
  available?: boolean;
  approximateDates?: boolean;
}

/** A country in which a sitter would like to sit. */
export interface FavouriteCountry {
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
