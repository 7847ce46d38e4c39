import { all, call, put, type SagaGenerator, select, take } from 'typed-redux-saga';
import { actions, settings } from '../../../actions/actions';
import type { ApiAction, ApiDone, AppAction } from '../../../actions/actionTypes';
import { showToast, track } from '../../../actions/everyday';
import { inTime } from '../../../actions/requests/inTime';
import { isServed } from '../../../actions/requests/renewal';
import { isSuccess, request } from '../../../actions/requests/request';
import { EVENT_TYPES } from '../../../model/analytics/events';
import { getMembershipType } from '../../../model/membership';
import { getRouteInActiveFlowScene, holdsWords } from '../../../model/navigation/navigationState';
import type { MembershipPlan } from '../../../model/records/account';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { identifyUser } from '../../analytics/identifyUser';
import { attempt } from '../../attempt';
import { finish } from '../../changes/leading';
import { awaitExtras } from '../awaitExtras';
import { closePlans, enterFlowOfPlan } from '../followPlan';
import { isActive } from '../isActiveMember';
import { awaitPayment } from '../refreshAccount';
import { describeOrder } from './describeOrder';

const { api, app } = actions;
const forced = { forceReload: true };

/** What follows the current plan, if anything does. It keeps nobody who has paid. */
function* reloadSubscribedPlan(): SagaGenerator<MembershipPlan> {
  const answer = yield* inTime(() => request(api.account.loadSubscribedMembershipPlan(forced)));
  return answer && isSuccess(answer) ? yield* select(selectors.getAccountSubscribedMembershipPlan) : {};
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
  yield* awaitExtras(...awaited);
}

/** Closes the page, wherever it lies by now, and what led to it. */
function* leavePayment(payment: AppAction) {
  yield* finish(payment);
  yield* closePlans();
  const navigation = yield* select(selectors.app.getNavigation);
  const cameFromPlans = getRouteInActiveFlowScene(navigation, 'AccountAllMembershipPlans');
  if (cameFromPlans && !holdsWords(navigation)) yield* put(app.navigation.reset('Dashboard'));
  yield* enterFlowOfPlan();
}

/** Whether the server has told of the account, or refuses it. */
const isTold = (action: { type: string }): action is ApiDone =>
  action.type === settings.account.load.DONE && isServed(action as ApiDone);

/** A payment on a page of the web went through: brings the membership up to date and leaves the page. */
export function* reloadAfterPaymentInWebView(payment: AppAction) {
  const previousPlan = yield* select(selectors.getAccountCurrentMembershipPlan);
  let { account, subscribedPlan } = yield* all({
    account: call(request, api.account.load(forced)),
    subscribedPlan: call(reloadSubscribedPlan),
  });
  if (!isSuccess(account)) {
    yield* put(showToast(texts.toast.errorLoadingUserData));
    // Until then the app offers to pay what has been paid.
    yield* put(app.refreshAccount());
    account = yield* take(isTold);
    if (!isSuccess(account)) return;
    subscribedPlan = yield* reloadSubscribedPlan();
  }
  if (!(yield* isActive())) {
    yield* awaitPayment();
    subscribedPlan = yield* reloadSubscribedPlan();
  }
  const currentPlan = yield* select(selectors.getAccountCurrentMembershipPlan);
  const isFollowedByAnother = subscribedPlan.id && subscribedPlan.id !== currentPlan.id;
  const purchasedPlan = isFollowedByAnother ? subscribedPlan : currentPlan;
  yield* reloadSides(currentPlan);

  yield* put(track(EVENT_TYPES.ORDER_COMPLETED, describeOrder({ previousPlan, currentPlan, purchasedPlan })));
  const isActingAsCustomer = yield* select(selectors.app.getOriginAuthenticationToken);
  if (!isActingAsCustomer) yield* attempt(identifyUser);

  if (previousPlan.expiryDate) {
    yield* leavePayment(payment);
  } else {
    const { membershipType } = currentPlan;
    yield* put(app.navigation.modalNavigate({ scene: 'CodeOfConduct', params: { membershipType } }));
  }
}
