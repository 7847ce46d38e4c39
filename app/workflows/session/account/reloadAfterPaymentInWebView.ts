import { all, call, put, type SagaGenerator, select } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import type { ApiAction, AppAction } from '../../../actions/actionTypes';
import { showToast, track } from '../../../actions/everyday';
import { isSuccess, request } from '../../../actions/requests/request';
import { withTimeout } from '../../../actions/requests/withTimeout';
import { EVENT_TYPES } from '../../../model/analytics/events';
import { dateAfter, today } from '../../../model/dates';
import { getMembershipType, wasPaymentMadeSince } from '../../../model/membership';
import { getRouteInActiveFlowScene, mayHaveUnsavedInput } from '../../../model/navigation/navigationState';
import type { MembershipPlan } from '../../../model/records/account';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { identifyUser } from '../../analytics/identifyUser';
import { attempt } from '../../attempt';
import { closePageGroup, isGroupOnTop } from '../../changes/pageGroup';
import { taskSucceeded } from '../../taskActions';
import { openFlowForPlan } from '../followPlan';
import { isActive } from '../isActiveMember';
import { loadWithTimeout } from '../loadWithTimeout';
import { awaitPayment, loadAccountUntilReply, PAUSE_AFTER_PAYMENT } from '../refreshAccount';
import { describeOrder } from './describeOrder';

const { api, app } = actions;

type Payment = AppAction<{ previousPlan: MembershipPlan }>;

const forced = { forceReload: true };

/**
 * Loads the plan that begins when the current one ends, if there is any. Waits only some seconds, so that the member
 * isn't kept on the payment page.
 */
function* reloadSubscribedPlan(): SagaGenerator<MembershipPlan> {
  const done = yield* withTimeout(() => request(api.account.loadSubscribedMembershipPlan(forced)));
  return done && isSuccess(done) ? yield* select(selectors.getAccountSubscribedMembershipPlan) : {};
}

/** Loads the member's records as a sitter and as an owner, for the sides that the new membership includes. */
function* reloadSides(plan: MembershipPlan) {
  const { isSitter, isOwner } = getMembershipType(plan);
  const awaited: ApiAction[] = [];
  if (isSitter) {
    yield* put(api.sitter.loadFavourites(forced));
    awaited.push(api.sitter.loadProfile(forced));
  }
  if (isOwner) {
    yield* put(api.owner.loadFavourites(forced));
    awaited.push(api.owner.loadListings(forced));
  }
  yield* loadWithTimeout(...awaited);
}

/**
 * Closes the payment page, even if others cover it by now, and opens what follows it. If the member is writing on
 * another page, nothing opens.
 */
function* leavePayment(payment: Payment) {
  const { membershipType } = yield* select(selectors.getAccountCurrentMembershipPlan);
  const isNew = !payment.data.previousPlan.expiryDate && (yield* isActive());
  if (isNew && (yield* isGroupOnTop(payment)))
    return yield* closePageGroup(payment, { scene: 'CodeOfConduct', params: { membershipType } });
  yield* closePageGroup(payment);
  const navigation = yield* select(selectors.app.getNavigation);
  const cameFromPlans = getRouteInActiveFlowScene(navigation, 'AccountAllMembershipPlans');
  if (cameFromPlans && !mayHaveUnsavedInput(navigation)) yield* put(app.navigation.reset('Dashboard'));
  yield* openFlowForPlan();
}

/** Runs after a payment on a web page. Reloads the membership and closes that page. */
export function* reloadAfterPaymentInWebView(payment: Payment) {
  const { previousPlan } = payment.data;
  let { account, subscribedPlan } = yield* all({
    account: call(request, api.account.load(forced)),
    subscribedPlan: call(reloadSubscribedPlan),
  });
  if (!isSuccess(account)) {
    yield* put(showToast(texts.toast.errorLoadingUserData));
    yield* loadAccountUntilReply(PAUSE_AFTER_PAYMENT);
    subscribedPlan = yield* reloadSubscribedPlan();
  }
  if (!(yield* isActive())) {
    yield* awaitPayment(previousPlan);
    subscribedPlan = yield* reloadSubscribedPlan();
  }
  const currentPlan = yield* select(selectors.getAccountCurrentMembershipPlan);
  const isFollowedByAnother = subscribedPlan.id && subscribedPlan.id !== currentPlan.id;
  const purchasedPlan = isFollowedByAnother ? subscribedPlan : currentPlan;
  yield* reloadSides(currentPlan);

  yield* put(track(EVENT_TYPES.ORDER_COMPLETED, describeOrder({ previousPlan, currentPlan, purchasedPlan })));
  const isActingAsCustomer = yield* select(selectors.app.getOriginAuthenticationToken);
  if (!isActingAsCustomer) yield* attempt(identifyUser);

  yield* leavePayment(payment);
  // A renewal that begins when the current plan ends doesn't change the current plan, so there is nothing to wait for.
  if (wasPaymentMadeSince(previousPlan, currentPlan) || dateAfter(purchasedPlan.startDate, today())) return;
  // The member can use the app again after this SUCCESS. The task continues until the account shows the payment. No
  // other plan can be paid while it runs, so the member can't pay twice.
  yield* put(taskSucceeded(payment));
  yield* awaitPayment(previousPlan);
}
