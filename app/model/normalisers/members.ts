/*
 * Copies a user into fields prefixed with owner, sitter or contact, so that several members fit
 * into one flat record without clashing. Without a user the result is null, which adds nothing
 * when spread. Whether a member is active depends first on the explicit flag, then on the expiry
 * date, whose own day still counts, and is otherwise true.
 */
import { dateSameOrAfter, today } from '../dates';
import type { ContactFields, OwnerFields, SitterFields, User } from '../records/members';

type MaybeUser = User | null | undefined;

/** Counts a member as active unless the reply says otherwise, because other members come without their plan. */
const isActive = ({ isActive, expiryDate }: User) =>
  isActive ?? (expiryDate ? dateSameOrAfter(expiryDate, today()) : true);

/**
 * ownerIsExpired only repeats the user's own flag. A past expiry date makes the owner inactive but
 * doesn't set it.
 */
export const getOwner = (user: MaybeUser): OwnerFields | null =>
  user
    ? {
        ownerId: user.id,
        ownerName: user.firstName,
        ownerTier: user.membershipTier,
        ownerAvatarPhoto: user.profilePhoto,
        ownerIsActive: isActive(user),
        ownerIsExpired: user.isExpired ?? false,
        ownerIsRedacted: user.isRedacted ?? false,
        ownerMembershipType: user.membershipType,
      }
    : null;

export const getSitter = (user: MaybeUser): SitterFields | null =>
  user
    ? {
        sitterId: user.id,
        sitterName: user.firstName,
        sitterAvatarPhoto: user.profilePhoto,
        sitterIsActive: isActive(user),
        sitterIsExpired: user.isExpired ?? false,
        sitterIsRedacted: user.isRedacted ?? false,
        sitterMembershipType: user.membershipType,
        sitterMembershipTier: user.membershipTier,
      }
    : null;

/**
 * Unlike the other two, a contact has no membership tier.
 */
export const getContact = (user: MaybeUser): ContactFields | null =>
  user
    ? {
        contactId: user.id,
        contactName: user.firstName,
        contactAvatarPhoto: user.profilePhoto,
        contactIsActive: isActive(user),
        contactIsExpired: user.isExpired ?? false,
        contactIsRedacted: user.isRedacted ?? false,
        contactMembershipType: user.membershipType,
      }
    : null;
