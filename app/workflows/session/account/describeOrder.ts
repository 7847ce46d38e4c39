/*
 * Turns the three plans around a payment into the properties of one analytics event. The plan
 * before the payment decides whether the customer is new and what the change is compared with. The
 * current plan gives the user and the side in the label, and the paid plan gives the tier, price
 * and order id.
 */
import { AppConfig } from '../../../config/AppConfig';
import { getMembershipType } from '../../../model/membership';
import type { MembershipPlan } from '../../../model/records/account';
import { getIsUpgradeOrDowngrade, UpgradeDowngradeStatus } from './getIsUpgradeOrDowngrade';

interface Order {
  /** The member's plan before the payment. */
  previousPlan: MembershipPlan;
  /** The member's plan now. */
  currentPlan: MembershipPlan;
  /** The plan that was paid. A renewal starts only when the current plan ends. */
  purchasedPlan: MembershipPlan;
}

const CHANGE_LABELS = {
  [UpgradeDowngradeStatus.UPGRADE]: 'upgrading',
  [UpgradeDowngradeStatus.DOWNGRADE]: 'downgrading',
  [UpgradeDowngradeStatus.NO_CHANGE]: undefined,
};

/**
 * Undefined makes `getLabel` fall back to a renewal. That happens for a previous plan that is no
 * longer active, whatever the tiers, and for an unchanged one.
 */
function getChangeLabel({ previousPlan, purchasedPlan }: Order) {
  if (!getMembershipType(previousPlan).isActive) return undefined;
  const change = getIsUpgradeOrDowngrade({
    fromMembershipType: previousPlan.membershipType,
    fromMembershipTier: previousPlan.tier,
    toMembershipType: purchasedPlan.membershipType,
    toMembershipTier: purchasedPlan.tier,
  });
  return change && CHANGE_LABELS[change];
}

/**
 * A first order for a combined plan gives "new_combined", and the same plan paid again
 * "renewing_combined". An upgrade or downgrade is named without the side.
 */
function getLabel(order: Order) {
  const { isOwner, isSitter } = getMembershipType(order.currentPlan);
  const side = isSitter ? (isOwner ? 'combined' : 'sitter') : isOwner && 'owner';
  const label = (word: string) => (side ? `${word}_${side}` : undefined);
  if (!order.previousPlan.expiryDate) return label('new');
  return getChangeLabel(order) ?? label('renewing');
}

/** The properties of the analytics event for a paid order. */
export function describeOrder(order: Order) {
  const { previousPlan, currentPlan, purchasedPlan } = order;
  const { id, transactionId, isOnFreeTrial, membershipType, tier, months, price } = purchasedPlan;
  // An expired plan still has its date, so a member who returns after a gap counts as renewing.
  const isNew = !previousPlan.expiryDate;
  return {
    subscriberId: `${AppConfig.env === 'staging' ? 'S' : 'P'}${currentPlan.userId}`,
    label: getLabel(order),
    affiliation: 'app',
    customerType: isNew ? 'New' : 'Renewing',
    membershipTier: tier,
    membershipType,
    prevMembershipTier: isNew ? null : previousPlan.tier,
    prevMembershipType: isNew ? null : previousPlan.membershipType,
    currency: purchasedPlan.currencyCode,
    order_id: transactionId || `${isOnFreeTrial ? 'freeTrial_' : ''}membershipId_${id}`,
    plan_length: months,
    products: [{ sku: tier, name: `${membershipType} membership`, price, quantity: 1, category: months }],
    total: price,
    userId: currentPlan.userId,
    userMembershipStatus: 'paid',
    payment_type: 'credit-card',
    coupon: purchasedPlan.promoCode,
  };
}
