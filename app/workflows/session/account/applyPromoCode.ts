import { put } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import type { AppAction } from '../../../actions/actionTypes';
import { isSuccess, request } from '../../../actions/requests/request';
import { texts } from '../../../texts/texts';
import { done, showPopup } from '../../taskActions';

interface PromoCodeAction extends AppAction<{ promoCode: string; currencyCode?: string }> {
  navigateBack?: boolean;
}

/** Puts a promo code to the plan that the member has chosen and not paid. */
export function* applyPromoCode(action: PromoCodeAction) {
  const { data, navigateBack } = action;
  const update = yield* request(
    actions.api.account.updateIncompleteMembershipPlan({ data, forceReload: true }),
  );
  if (!isSuccess(update)) {
    yield* put(showPopup(texts.popup.promoCodeInvalid));
  } else if (navigateBack) {
    yield* put(actions.app.navigation.back());
  }
  yield* put(done(action));
}
