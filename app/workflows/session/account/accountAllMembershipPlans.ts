import { select } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import type { ApiDone, AppAction } from '../../../actions/actionTypes';
import { isReplySuperseded } from '../../../actions/requests/latestReply';
import { isErrorReply, isSuccess, request } from '../../../actions/requests/request';
import { withTimeout } from '../../../actions/requests/withTimeout';
import { plansQuery } from '../../../model/plansQuery';
import { selectors } from '../../../selectors/selectors';
import { showErrorToast } from '../../changes/errorReplies';
import { endLoad } from '../../marketplace/loads/lock';
import { loadWithTimeout } from '../loadWithTimeout';

const { api } = actions;

function* getChosenPlan() {
  const plan = yield* select(selectors.getAccountIncompleteMembershipPlan);
  return Object.keys(plan).length ? plan : null;
}

/**
 * Loads the plans on offer, in the currency and with the promo code of the plan that the member has chosen. Returns
 * whether the prices have loaded, or a later request is loading them.
 */
function* loadPlans(shadowUpdate?: boolean) {
  const chosen = yield* getChosenPlan();
  const { currencyCode } = chosen ?? (yield* select(selectors.getAccountCurrentMembershipPlan));
  const filters = plansQuery(currencyCode, chosen?.promoCode?.code);
  const prices = api.plans.load({ filters, forceReload: true, shadowUpdate });
  const done = (yield* withTimeout(() => request(prices))) ?? null;
  return isSuccess(done) || isReplySuperseded(done);
}

/** Loads what the page of plans shows. Waits only some seconds for each reply, because the member can pay without them. */
export function* load(action: AppAction) {
  const { shadowUpdate } = action;
  const chosenPlan = api.account.loadIncompleteMembershipPlan({ forceReload: true, shadowUpdate });
  // After a failed choice, the chosen plan is loaded from the server. If that load has failed too, nobody knows which
  // plan the server has.
  const hasLoadFailed = (yield* select(selectors.app.getProgress, chosenPlan)).hasFailed;
  if (hasLoadFailed || !(yield* getChosenPlan())) yield* loadWithTimeout(chosenPlan);
  yield* endLoad(action, yield* loadPlans(shadowUpdate));
}

/**
 * Reloads the plans on offer, if they were loaded before, because their prices don't include the promo code that was
 * applied since.
 */
export function* reloadPlans() {
  if ((yield* select(selectors.getPlans)).length) yield* loadPlans();
}

/**
 * Loads the plan that the server has as the chosen one. A choice without a success may have been saved all the same,
 * and the member would see one price and pay another.
 */
export const reloadChosenPlan = () =>
  request(api.account.loadIncompleteMembershipPlan({ forceReload: true, suppressError: true }));

/**
 * Runs after the chosen plan's currency was changed. The page has requested the prices in the new currency at the same
 * time. This loads them again if they don't fit the plan that the server has stored.
 */
export function* restorePrices(update: ApiDone<unknown, { promoCode?: string }>) {
  if (update.requestData.promoCode || isReplySuperseded(update)) return;
  // If a promo code was applied while this change was in flight, the prices were reloaded with it, but in the former
  // currency.
  const promoCode = (yield* getChosenPlan())?.promoCode?.code;
  if (isSuccess(update) && (!promoCode || promoCode === update.action.pricesPromoCode)) return;
  if (isErrorReply(update)) yield* showErrorToast(update);
  // The server may have saved an earlier choice. The store has ignored the reply to that, because this choice was sent
  // later.
  if (!isSuccess(update)) yield* reloadChosenPlan();
  yield* loadPlans();
}
