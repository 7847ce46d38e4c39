import { call, select } from 'typed-redux-saga';
import { actions } from '../../actions/actions';
import { isSuccess, request } from '../../actions/requests/request';
import { withTimeout } from '../../actions/requests/withTimeout';
import { AppConfig } from '../../config/AppConfig';
import { analytics } from '../../config/analytics';
import { getMembershipType } from '../../model/membership';
import type { Card, MembershipPlan } from '../../model/records/account';
import { selectors } from '../../selectors/selectors';

/** A card is valid until its month ends in the phone's time zone. */
function describeCard(card?: Card | null) {
  const { expiryMonth, expiryYear } = card ?? {};
  if (!expiryMonth || !expiryYear) return { cardExpiry: null, cardExpiryDate: null };
  const nextMonth = new Date(expiryYear, expiryMonth, 1).getTime();
  return {
    cardExpiry: `${String(expiryMonth).padStart(2, '0')}/${String(expiryYear).slice(-2)}`,
    cardExpiryDate: new Date(nextMonth - 1).toISOString().replace(/\.\d+/, ''),
  };
}

/** Loads the member's card. Gives up after some seconds, because the start of the app waits for this task. */
function* loadCard() {
  const done = yield* withTimeout(() => request<Card>(actions.api.account.loadCard({ forceReload: true })));
  return done && isSuccess(done) ? done.data : undefined;
}

/** For example "co-12-GBP". */
const describePlan = ({ membershipType, membershipPlanId, currencyCode }: MembershipPlan) =>
  membershipType && `${AppConfig.membershipTypesShort[membershipType]}-${membershipPlanId}-${currencyCode}`;

/** Sends the member's properties to the analytics service. Don't call this while a staff member works as a customer. */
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
