import { all, call, put, race, type SagaGenerator, select, spawn, take } from 'typed-redux-saga';
import { actions, actionsSettings } from '../../../actions/actions';
import type { ApiAction } from '../../../actions/actionTypes';
import { showToast, track } from '../../../actions/everyday';
import { isCutShort } from '../../../actions/requests/formerMember';
import { inTime } from '../../../actions/requests/inTime';
import { QUIETLY } from '../../../actions/requests/quietly';
import { isSuccess, request } from '../../../actions/requests/request';
import { untilLearnt } from '../../../actions/requests/untilLearnt';
import { EVENT_TYPES } from '../../../model/analytics/events';
import { getMembershipType } from '../../../model/membership';
import {
  getLastRouteInActiveFlowScene,
  getRouteInActiveFlowScene,
  type SceneRoute,
} from '../../../model/navigation/navigationState';
import type { MembershipPlan } from '../../../model/records/account';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { identifyUser } from '../../analytics/identifyUser';
import { attempt } from '../../attempt';
import { awaitExtras } from '../awaitExtras';
import { describeOrder } from './describeOrder';

const { api, app } = actions;
const forced = { forceReload: true };
const RELOAD = actionsSettings.app.reloadAfterPaymentInWebView.REQUEST;

/** What follows the current plan, if anything does. It keeps nobody who has paid. */
function* reloadSubscribedPlan(load: object): SagaGenerator<MembershipPlan> {
  const answer = yield* inTime(() => request(api.account.loadSubscribedMembershipPlan(load)));
  return answer && isSuccess(answer) ? yield* select(selectors.getAccountSubscribedMembershipPlan) : {};
}

/** Gives the plan that the member has now and the one that was paid; null when they could not be loaded. */
function* reloadPlans(isQuiet: boolean) {
  const load = isQuiet ? QUIETLY : forced;
  const { account, subscribedPlan } = yield* all({
    account: call(request, api.account.load(load)),
    subscribedPlan: call(reloadSubscribedPlan, load),
  });
  if (!isSuccess(account)) return null;
  const currentPlan = yield* select(selectors.getAccountCurrentMembershipPlan);
  const isFollowedByAnother = subscribedPlan.id && subscribedPlan.id !== currentPlan.id;
  return { currentPlan, purchasedPlan: isFollowedByAnother ? subscribedPlan : currentPlan };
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

/** From the page that was on top when the payment went through: another one isn't closed. */
function* leavePayment(
  page: SceneRoute | null,
  previousPlan: MembershipPlan,
  { membershipType }: MembershipPlan,
) {
  const { back, modalNavigate, reset } = app.navigation;
  if (!previousPlan.expiryDate) {
    yield* put(modalNavigate({ scene: 'CodeOfConduct', params: { membershipType } }));
    return;
  }
  const navigation = yield* select(selectors.app.getNavigation);
  if (getLastRouteInActiveFlowScene(navigation)?.key !== page?.key) return;
  const cameFromPlans = getRouteInActiveFlowScene(navigation, 'AccountAllMembershipPlans');
  yield* put(cameFromPlans ? reset('Dashboard') : back());
}

/** A payment on a page of the web went through: brings the membership up to date and leaves the page. */
export function* reloadAfterPaymentInWebView() {
  const previousPlan = yield* select(selectors.getAccountCurrentMembershipPlan);
  const page = getLastRouteInActiveFlowScene(yield* select(selectors.app.getNavigation));

  function* complete(isQuiet: boolean) {
    const plans = yield* reloadPlans(isQuiet);
    if (!plans) return false;
    yield* reloadSides(plans.currentPlan);

    yield* put(track(EVENT_TYPES.ORDER_COMPLETED, describeOrder({ previousPlan, ...plans })));
    const isActingAsCustomer = yield* select(selectors.app.getOriginAuthenticationToken);
    if (!isActingAsCustomer) yield* attempt(identifyUser);

    yield* leavePayment(page, previousPlan, plans.currentPlan);
    return true;
  }

  if (yield* complete(false)) return;
  yield* put(showToast(texts.toast.errorLoadingUserData));
  // Until then the app offers to pay what has been paid.
  const learn = () => race({ end: untilLearnt(() => complete(true)), anew: take(RELOAD) });
  yield* spawn(isCutShort, learn);
}
