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
  /** Goes on to the payment, which is a page of the web. */
  navigateToWebViewOnSuccess?: boolean;
  isExpired?: boolean;
}

/** After a member has chosen a plan. */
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
  // The plans aren't done with until one is paid: who looks at another page goes on from there on return.
  if (!(yield* isGroupOnTop(action))) return;
  const title = isExpired ? texts.title.renewMembership : '';
  yield* put(openWebPage(webPages.EXPLORE_PLANS_NO_TABS, { title }));
}
