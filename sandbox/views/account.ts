import type { Marketplace } from '../marketplace/marketplace';
import { findPlan, PROMO_CODES } from '../marketplace/plans';
import type { IncompletePlan, Member } from '../marketplace/records';
import { SITE } from '../marketplace/site';

/** The data of a member that others can see. */
export const userOf = (marketplace: Marketplace, member: Member) => {
  const { expiryDate, membershipType, tier } = member.membership;
  const today = marketplace.clock.today();
  return {
    id: member.id,
    firstName: member.isRedacted ? '' : member.settings.firstName,
    profilePhoto: member.isRedacted ? undefined : member.photo,
    isActive: marketplace.isActive(member),
    isExpired: expiryDate !== undefined && expiryDate < today,
    isRedacted: member.isRedacted,
    expiryDate,
    membershipType,
    membershipTier: tier,
  };
};

export const settingsOf = ({ settings, isStaff }: Member) => ({ ...settings, isStaff });

export const membershipOf = ({ id, membership }: Member) => ({
  ...membership,
  membershipPlanId: membership.id,
  userId: id,
});

/** The plan that a member has chosen but not paid. An empty record if there is none. */
export const incompletePlanOf = ({ incompletePlan }: { incompletePlan?: IncompletePlan }) => {
  if (!incompletePlan) return {};
  const { membershipPlanId, currencyCode, promoCode } = incompletePlan;
  return {
    ...findPlan(membershipPlanId, currencyCode, promoCode),
    membershipPlanId,
    ...(promoCode && { promoCode: { code: promoCode, ...PROMO_CODES[promoCode] } }),
  };
};

export const accountOf = (marketplace: Marketplace, member: Member) => ({
  id: Number(member.id),
  settings: settingsOf(member),
  details: {
    facebookUserId: member.facebookUserId,
    hasAccessToVetHelp: member.membership.tier === 'premium',
    joinDate: member.joinDate,
    profilePhoto: member.photo,
    referAFriendCode: member.referAFriendCode,
    referAFriendUrl: `${SITE}/invitation/${member.referAFriendCode}`,
    referAFriendMonthsEarned: member.referAFriendMonthsEarned,
  },
  membershipPlan: membershipOf(member),
  wsToken: { timestamp: marketplace.clock.ago(0), token: `live-${member.id}` },
  pushNotificationSubscriptions: member.subscriptions,
  validateEmail: {},
});
