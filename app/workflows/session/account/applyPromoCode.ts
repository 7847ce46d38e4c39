import { put } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import type { AppAction } from '../../../actions/actionTypes';
import { showPopup } from '../../../actions/everyday';
import { isRefusal, isSuccess, request } from '../../../actions/requests/request';
import { isAboutContent } from '../../../actions/requests/verdict';
import { texts } from '../../../texts/texts';
import { finish } from '../../changes/leading';
import { sayRefusal } from '../../changes/refusals';
import { reloadChosenPlan, reloadPlans } from './accountAllMembershipPlans';

/** Puts a promo code to the plan that the member has chosen and not paid. */
export function* applyPromoCode(action: AppAction<{ promoCode: string; currencyCode?: string }>) {
  const { data, navigateBack } = action;
  const update = yield* request(actions.api.account.updateIncompleteMembershipPlan({ data }));
  if (isRefusal(update)) {
    yield* isAboutContent(update) ? put(showPopup(texts.popup.promoCodeInvalid)) : sayRefusal(update);
  } else {
    if (!isSuccess(update)) yield* reloadChosenPlan();
    else if (navigateBack) yield* finish(action);
    yield* reloadPlans();
  }
}
