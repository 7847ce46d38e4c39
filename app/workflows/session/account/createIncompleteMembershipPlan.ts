import { put } from 'typed-redux-saga';
import { actions, settings } from '../../../actions/actions';
import type { ApiDone } from '../../../actions/actionTypes';
import { openWebPage, showPopup, showToast } from '../../../actions/everyday';
import { request } from '../../../actions/requests/request';
import { webPages } from '../../../model/webPages';
import { texts } from '../../../texts/texts';
import { mayLead } from '../../changes/leading';

const { api, app } = actions;
const { loadIncompleteMembershipPlan: load } = api.account;
const { ERROR, FAILURE, SUCCESS } = settings.account.createIncompleteMembershipPlan;

interface ChosenPlan {
  promoCode?: string;
  /** Goes on to the payment, which is a page of the web. */
  navigateToWebViewOnSuccess?: boolean;
  isExpired?: boolean;
}

/** After a member has chosen a plan. */
export function* createIncompleteMembershipPlan(answer: ApiDone<unknown, ChosenPlan>) {
  const { status, requestData, action } = answer;
  const { promoCode, navigateToWebViewOnSuccess, isExpired } = requestData;
  if (status !== SUCCESS) {
    if (promoCode) yield* put(showPopup(texts.popup.createIncompleteMembershipPlanError));
    else if (status === FAILURE) yield* put(showToast(texts.error.planNotSwitched));
    // It may count although its answer was lost: the member would read one plan, and pay for the other.
    if (status === ERROR) yield* put(load({ forceReload: true, suppressError: true }));
    return;
  }
  yield* request(api.account.loadMembership({ forceReload: true }));
  if (!(yield* mayLead(action))) return;
  if (!navigateToWebViewOnSuccess) {
    yield* put(app.navigation.reset('Account'));
    return;
  }
  const title = isExpired ? texts.title.renewMembership : '';
  yield* put(openWebPage(webPages.EXPLORE_PLANS_NO_TABS, { title }));
}
