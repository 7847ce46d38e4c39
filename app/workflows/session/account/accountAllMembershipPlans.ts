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

/** Priced as for the plan that the member has chosen. Gives whether the prices have come, or are coming by another request. */
function* loadPlans(shadowUpdate?: boolean) {
  const chosen = yield* getChosenPlan();
  const { currencyCode } = chosen ?? (yield* select(selectors.getAccountCurrentMembershipPlan));
  const filters = plansQuery(currencyCode, chosen?.promoCode?.code);
  const prices = api.plans.load({ filters, forceReload: true, shadowUpdate });
  const done = (yield* withTimeout(() => request(prices))) ?? null;
  return isSuccess(done) || isReplySuperseded(done);
}

/** Loads the plans on offer. The page waits for it, and only so long: whoever wants to pay needs neither answer. */
export function* load(action: AppAction) {
  const { shadowUpdate } = action;
  const chosenPlan = api.account.loadIncompleteMembershipPlan({ forceReload: true, shadowUpdate });
  // It was last asked for when a choice had failed, and nobody knows yet which one the server has.
  const hasLoadFailed = (yield* select(selectors.app.getProgress, chosenPlan)).hasFailed;
  if (hasLoadFailed || !(yield* getChosenPlan())) yield* loadWithTimeout(chosenPlan);
  yield* endLoad(action, yield* loadPlans(shadowUpdate));
}

/** Those held, if any, are the prices without the code that the chosen plan now has. */
export function* reloadPlans() {
  if ((yield* select(selectors.getPlans)).length) yield* loadPlans();
}

/** A choice that has failed may have arrived all the same: the member would read one price, and pay another. */
export const reloadChosenPlan = () =>
  request(api.account.loadIncompleteMembershipPlan({ forceReload: true, suppressError: true }));

/** The prices in a new currency are asked for beside its saving. When that fails, those of before come back. */
export function* restorePrices(update: ApiDone<unknown, { promoCode?: string }>) {
  if (update.requestData.promoCode || isReplySuperseded(update)) return;
  // A code that was applied meanwhile has asked for the prices in the currency of before.
  const promoCode = (yield* getChosenPlan())?.promoCode?.code;
  if (isSuccess(update) && (!promoCode || promoCode === update.action.pricesPromoCode)) return;
  if (isErrorReply(update)) yield* showErrorToast(update);
  // An earlier pick may have been saved, of which the store has not heard because of this one.
  if (!isSuccess(update)) yield* reloadChosenPlan();
  yield* loadPlans();
}
