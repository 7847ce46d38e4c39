import { put } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import type { AppAction } from '../../../actions/actionTypes';
import { showPopup } from '../../../actions/everyday';
import { isSuccess, request } from '../../../actions/requests/request';
import { texts } from '../../../texts/texts';
import { mayLead } from '../../changes/leading';
import { done } from '../../taskActions';

/** Puts a promo code to the plan that the member has chosen and not paid. */
export function* applyPromoCode(action: AppAction<{ promoCode: string; currencyCode?: string }>) {
  const { data, navigateBack } = action;
  const update = yield* request(actions.api.account.updateIncompleteMembershipPlan({ data }));
  if (!isSuccess(update)) {
    yield* put(showPopup(texts.popup.promoCodeInvalid));
  } else if (navigateBack && (yield* mayLead(action))) {
    yield* put(actions.app.navigation.back(action.sentFrom));
  }
  yield* put(done(action));
}
