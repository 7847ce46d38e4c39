/*
 * Reduces a member's flags to one membership type and gives each type its colour.
 */
import { Palette } from '../../../design/tokens';
import { MembershipType } from '../../../model/enums';
import type { MembershipFlags } from '../../../model/membership';

/** A type that the app doesn't know counts as a sitter's. */
export function typeOf({ isCombinedMember, isOwner }: MembershipFlags): MembershipType {
  // Tested before `isOwner`, so a member with both flags counts as combined and not as an owner.
  if (isCombinedMember) return MembershipType.COMBINED;
  return isOwner ? MembershipType.OWNER : MembershipType.SITTER;
}

export const COLOURS: Record<MembershipType, string> = {
  homeowner: Palette.Primary.color(),
  housesitter: Palette.Primary.color(),
  combined: Palette.Quaternary.color(),
};
