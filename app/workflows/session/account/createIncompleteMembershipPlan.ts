import { put } from 'typed-redux-saga';
import { actions, settings } from '../../../actions/actions';
import type { ApiDone } from '../../../actions/actionTypes';
import { openWebPage, showPopup, showToast } from '../../../actions/everyday';
import { webPages } from '../../../model/webPages';
import { texts } from '../../../texts/texts';
import { isGroupOnTop, resetToTab } from '../../changes/pageGroup';
import { loadWithTimeout } from '../loadWithTimeout';
import { reloadChosenPlan } from './accountAllMembershipPlans';

const { api } = actions;
const { FAILURE, SUCCESS } = settings.account.createIncompleteMembershipPlan;

interface ChosenPlan {
  promoCode?: string;
  /** Opens the payment, which is a web page, after the success. */
  navigateToWebViewOnSuccess?: boolean;
  isExpired?: boolean;
}

/** Runs after the member has chosen a plan. */
export function* createIncompleteMembershipPlan(done: ApiDone<unknown, ChosenPlan>) {
  const { status, requestData, action } = done;
  const { promoCode, navigateToWebViewOnSuccess, isExpired } = requestData;
  if (status !== SUCCESS) {
    if (promoCode) yield* put(showPopup(texts.popup.createIncompleteMembershipPlanError));
    else if (status === FAILURE) yield* put(showToast(texts.error.planNotSwitched));
    yield* reloadChosenPlan();
    return;
  }
  yield* loadWithTimeout(api.account.loadMembership({ forceReload: true }));
  if (!navigateToWebViewOnSuccess) return yield* resetToTab('Account', action);
  // The pages of plans stay open until one is paid. So if the member is on another page by now, nothing opens: they can
  // continue from the plans when they return.
  if (!(yield* isGroupOnTop(action))) return;
  const title = isExpired ? texts.title.renewMembership : '';
  yield* put(openWebPage(webPages.EXPLORE_PLANS_NO_TABS, { title }));
}
