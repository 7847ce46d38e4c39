import { call, select } from 'typed-redux-saga';
import { actions } from '../../actions/actions';
import { isSuccess, request } from '../../actions/requests/request';
import { withTimeout } from '../../actions/requests/withTimeout';
import { AppConfig } from '../../config/AppConfig';
import { analytics } from '../../config/analytics';
import { getMembershipType } from '../../model/membership';
import type { Card, MembershipPlan } from '../../model/records/account';
import { selectors } from '../../selectors/selectors';

/** A card is good until its month ends where the member is. */
function describeCard(card?: Card | null) {
  const { expiryMonth, expiryYear } = card ?? {};
  if (!expiryMonth || !expiryYear) return { cardExpiry: null, cardExpiryDate: null };
  const nextMonth = new Date(expiryYear, expiryMonth, 1).getTime();
  return {
    cardExpiry: `${String(expiryMonth).padStart(2, '0')}/${String(expiryYear).slice(-2)}`,
    cardExpiryDate: new Date(nextMonth - 1).toISOString().replace(/\.\d+/, ''),
  };
}

/** A start waits for it, and only so long. */
function* loadCard() {
  const done = yield* withTimeout(() => request<Card>(actions.api.account.loadCard({ forceReload: true })));
  return done && isSuccess(done) ? done.data : undefined;
}

/** Such as "co-12-GBP". */
const describePlan = ({ membershipType, membershipPlanId, currencyCode }: MembershipPlan) =>
  membershipType && `${AppConfig.membershipTypesShort[membershipType]}-${membershipPlanId}-${currencyCode}`;

/** Describes the member to the analytics. Callers leave it out while a staff member acts as a customer. */
export function* identifyUser() {
  const plan = yield* select(selectors.getAccountCurrentMembershipPlan);
  const { id, joinDate } = yield* select(selectors.getAccountDetails);
  const { isActive, isPartialMember } = getMembershipType(plan);
  const isPaid = isActive && !isPartialMember;
  const card = isPaid ? yield* loadCard() : undefined;

  yield* call(analytics.identify, String(id), {
    app_version: AppConfig.version,
    platform_os: AppConfig.platformOS,
    platform_version: AppConfig.platformVersion,
    membership_type: plan.membershipType,
    userMembershipStatus: isPaid ? 'paid' : 'not paid',
    planId: isPaid ? describePlan(plan) : null,
    registeredDate: joinDate?.slice(0, 10) ?? null,
    membershipStart: plan.startDate,
    membershipEnd: plan.expiryDate,
    membershipMonths: plan.months,
    planAutorenewing: plan.isAutorenewing,
    ...describeCard(card),
  });
}
