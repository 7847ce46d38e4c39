/*
 * Picks the search tabs from the membership flags: non-sitters begin with sitters, sitters with
 * listings, and partial members miss "saved".
 */
import type { MembershipFlags } from '../../../model/membership';
import type { SearchTab } from '../../../model/navigation/params/search';

/** In the order shown. */
export function getAvailableTabs({ isSitter, isPartialMember }: MembershipFlags): readonly SearchTab[] {
  if (!isSitter) return ['sitters', 'listings'];
  return isPartialMember ? ['listings', 'sitters'] : ['listings', 'sitters', 'saved'];
}
