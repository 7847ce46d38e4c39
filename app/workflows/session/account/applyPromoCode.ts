import { put, select } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import type { AppAction } from '../../../actions/actionTypes';
import { matchFields } from '../../../actions/deliveryChecks';
import { showPopup } from '../../../actions/everyday';
import { isErrorReply, isSuccess, request } from '../../../actions/requests/request';
import { isFinalRejection } from '../../../actions/requests/statusCodes';
import { selectors } from '../../../selectors/selectors';
import { texts } from '../../../texts/texts';
import { closePageGroup } from '../../changes/pageGroup';
import { reloadChosenPlan, reloadPlans } from './accountAllMembershipPlans';

const { promoCodeInvalid, createIncompleteMembershipPlanError } = texts.popup;
const { message: tryAgain } = createIncompleteMembershipPlanError;

/** Applies a promo code to the plan that the member has chosen and not yet paid. */
export function* applyPromoCode(action: AppAction<{ promoCode: string; currencyCode?: string }>) {
  const { data, navigateBack } = action;
  const change = actions.api.account.updateIncompleteMembershipPlan({ data, suppressError: true });
  const update = yield* request(change);
  if (isErrorReply(update) && isFinalRejection(update)) {
    yield* put(showPopup(promoCodeInvalid));
    return;
  }
  if (isSuccess(update)) {
    if (navigateBack) yield* closePageGroup(action);
  } else {
    yield* reloadChosenPlan();
    const { promoCode } = yield* select(selectors.getAccountIncompleteMembershipPlan);
    // If the code hasn't reached the server, say so. Otherwise the member might not notice, and pay the full price.
    const hasArrived = matchFields({ promoCode: promoCode?.code }, { promoCode: data.promoCode });
    if (!hasArrived) yield* put(showPopup({ title: promoCodeInvalid.title, message: tryAgain }));
  }
  yield* reloadPlans();
}
