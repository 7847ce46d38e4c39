import { AppConfig } from '../config/AppConfig';
import { dateSameOrAfter, today } from './dates';
import { MembershipType, type PlanTier, PlanTiers } from './enums';
import type { MembershipPlan } from './records/account';

export interface MembershipFlags {
  /** Paid up to today or later. */
  isActive: boolean;
  /** Owner or combined. */
  isOwner: boolean;
  /** Sitter or combined. */
  isSitter: boolean;
  /** Registered and never paid. */
  isPartialMember: boolean;
  isCombinedMember: boolean;
}

/** A member whose plan is not loaded has an empty record and counts as partial. */
export function getMembershipType(membership: {
  membershipType?: string | null;
  expiryDate?: string | null;
}): MembershipFlags {
  const { membershipType, expiryDate } = membership;
  const isOneOf = (types: readonly string[]) => membershipType != null && types.includes(membershipType);
  const { owner, sitter, combined } = AppConfig.membershipTypes;
  return {
    isActive: dateSameOrAfter(expiryDate, today()),
    isOwner: isOneOf(owner),
    isSitter: isOneOf(sitter),
    isPartialMember: !expiryDate,
    isCombinedMember: isOneOf(combined),
  };
}

/** Whether a payment was made since the member had the plan `before`, on this device or another. */
export function wasPaymentMadeSince(before: MembershipPlan, plan: MembershipPlan) {
  const fields = ['expiryDate', 'membershipType', 'tier'] as const;
  // A field that is missing in a reply hasn't changed.
  const isOther = fields.some((field) => before[field] && plan[field] && before[field] !== plan[field]);
  return getMembershipType(plan).isActive && (isOther || !before.expiryDate);
}

/** The member's own membership type. A type that the app doesn't know counts as a sitter's. */
export function getOwnType({ isCombinedMember, isOwner }: MembershipFlags): MembershipType {
  if (isCombinedMember) return MembershipType.COMBINED;
  return isOwner ? MembershipType.OWNER : MembershipType.SITTER;
}

/** Whether the tier includes more saved searches, and the list of sitters who have saved the member's listing. */
export const isHigherTier = (tier?: PlanTier | null) =>
  tier === PlanTiers.STANDARD || tier === PlanTiers.PREMIUM;
