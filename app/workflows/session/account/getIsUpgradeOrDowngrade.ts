import { MembershipType, PlanTiers } from '../../../model/enums';

export const UpgradeDowngradeStatus = {
  DOWNGRADE: 'downgrade',
  NO_CHANGE: 'noChange',
  UPGRADE: 'upgrade',
} as const;
type UpgradeDowngradeStatus = (typeof UpgradeDowngradeStatus)[keyof typeof UpgradeDowngradeStatus];

const { DOWNGRADE, NO_CHANGE, UPGRADE } = UpgradeDowngradeStatus;
const tiers: readonly string[] = Object.values(PlanTiers);

function compareTiers(from: string, to = ''): UpgradeDowngradeStatus | undefined {
  const [before, after] = [tiers.indexOf(from), tiers.indexOf(to)];
  if (before < 0 || after < 0) return undefined;
  if (before === after) return NO_CHANGE;
  if (after > before) return UPGRADE;
  // Classic existed before the other tiers, so a change to it doesn't count as a downgrade.
  return to === PlanTiers.CLASSIC ? undefined : DOWNGRADE;
}

interface PlanChange {
  fromMembershipType?: string;
  fromMembershipTier?: string;
  toMembershipType?: string;
  toMembershipTier?: string;
}

/**
 * Whether a change of plan is an upgrade or a downgrade for the member:
 * - undefined if the present plan has no type or no tier;
 * - a downgrade if the member loses the owner's or the sitter's side, whatever the tiers;
 * - an upgrade if the member gains a side and keeps the tier;
 * - otherwise as the tiers compare. Undefined if one is unknown, or for a change from a higher tier to Classic.
 */
export function getIsUpgradeOrDowngrade({
  fromMembershipType,
  fromMembershipTier,
  toMembershipType,
  toMembershipTier,
}: PlanChange): UpgradeDowngradeStatus | undefined {
  if (!fromMembershipType || !fromMembershipTier) return undefined;
  if (fromMembershipType !== toMembershipType) {
    // Only a combined membership keeps what the member had.
    if (toMembershipType !== MembershipType.COMBINED) return DOWNGRADE;
    if (fromMembershipTier === toMembershipTier) return UPGRADE;
  }
  return compareTiers(fromMembershipTier, toMembershipTier);
}
