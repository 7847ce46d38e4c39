import { all, call, put, type SagaGenerator, select } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import type { ApiAction, AppAction } from '../../../actions/actionTypes';
import { showToast, track } from '../../../actions/everyday';
import { isSuccess, request } from '../../../actions/requests/request';
import { withTimeout } from '../../../actions/requests/withTimeout';
import { EVENT_TYPES } from '../../../model/analytics/events';
import { dateAfter, today } from '../../../model/dates';
import { getMembershipType, isPaidSince } from '../../../model/membership';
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

/** What follows the current plan, if anything does. It keeps nobody who has paid. */
function* reloadSubscribedPlan(): SagaGenerator<MembershipPlan> {
  const done = yield* withTimeout(() => request(api.account.loadSubscribedMembershipPlan(forced)));
  return done && isSuccess(done) ? yield* select(selectors.getAccountSubscribedMembershipPlan) : {};
}

/** What the member can do with the new membership. */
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

/** Closes the page, wherever it lies by now, and what led to it. Who has gone on from there is led nowhere while they write. */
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

/** A payment on a page of the web went through: brings the membership up to date and leaves the page. */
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
  // A renewal that begins when the running plan ends doesn't change that one.
  if (isPaidSince(previousPlan, currentPlan) || dateAfter(purchasedPlan.startDate, today())) return;
  // As long as this runs, the plans take no other payment.
  yield* put(taskSucceeded(payment));
  yield* awaitPayment(previousPlan);
}
