import type { MembershipType, PlanTier, VerificationLevel } from '../enums';
import type { AnimalGroup, Location, Media } from './common';

/**
 * A member, as the server puts them into other records. Stored records have one of the flat groups of
 * fields below instead.
 */
export interface User {
  id?: string;
  firstName?: string;
  profilePhoto?: Media;
  isActive?: boolean;
  isExpired?: boolean;
  /** The member has left and their data is removed. Show them as a former member. */
  isRedacted?: boolean;
  expiryDate?: string;
  membershipType?: MembershipType;
  membershipTier?: PlanTier;
}

export interface OwnerFields {
  ownerId?: string;
  ownerName?: string;
  ownerTier?: PlanTier;
  ownerAvatarPhoto?: Media;
  ownerIsActive?: boolean;
  ownerIsExpired?: boolean;
  ownerIsRedacted?: boolean;
  ownerMembershipType?: MembershipType;
}

export interface SitterFields {
  sitterId?: string;
  sitterName?: string;
  sitterAvatarPhoto?: Media;
  sitterIsActive?: boolean;
  sitterIsExpired?: boolean;
  sitterIsRedacted?: boolean;
  sitterMembershipType?: MembershipType;
  sitterMembershipTier?: PlanTier;
}

export interface ContactFields {
  contactId?: string;
  contactName?: string;
  contactAvatarPhoto?: Media;
  contactIsActive?: boolean;
  contactIsExpired?: boolean;
  contactIsRedacted?: boolean;
  contactMembershipType?: MembershipType;
}

/** The sitter of a sit or an application, and the profile behind them. */
export interface ProfileFields extends SitterFields {
  profileId?: string;
  profileLocation?: Location;
  /** The first name, followed by that of a travelling partner: "Anna & Ben". */
  profileName?: string;
  profileVerificationLevel?: VerificationLevel;
}

/** The home of a sit or an application, and its owner. */
export interface ListingFields extends OwnerFields {
  listingId?: string;
  listingLocation?: Location;
  listingMainPhoto?: Media;
  listingAnimals?: AnimalGroup[];
}
