import { actions, settings } from '../../actions/actions';
import { follow, serve } from '../../actions/requests/serve';
import { load as loadAllMembershipPlans, restorePrices } from './account/accountAllMembershipPlans';
import { agreeToPolicies } from './account/agreeToPolicies';
import { applyPromoCode } from './account/applyPromoCode';
import { changePassword } from './account/changePassword';
import { createIncompleteMembershipPlan } from './account/createIncompleteMembershipPlan';
import { reloadAfterPaymentInWebView } from './account/reloadAfterPaymentInWebView';
import { requestPasswordReset } from './account/requestPasswordReset';
import { showReferralEmailConfirmation } from './account/showReferralEmailConfirmation';
import { updateMarketingAgreement } from './account/updateMarketingAgreement';
import { updateReferAFriendCode } from './account/updateReferAFriendCode';
import { updateSettings } from './account/updateSettings';

const { app } = actions;

function* accountSettingsWorkflows() {
  yield* serve(app.account.agreeToPolicies, () => agreeToPolicies);
  yield* serve(app.account.updateMarketingAgreement, () => updateMarketingAgreement);
  yield* serve(app.account.updateReferAFriendCode, () => updateReferAFriendCode);
  yield* serve(app.account.applyPromoCode, () => applyPromoCode);

  yield* follow([settings.account.updateSettings], () => updateSettings);
  yield* follow([settings.account.requestPasswordReset], () => requestPasswordReset);
  yield* follow([settings.account.createIncompleteMembershipPlan], () => createIncompleteMembershipPlan);
  yield* follow([settings.account.updateIncompleteMembershipPlan], () => restorePrices);
  yield* follow([settings.account.sendReferralEmail], () => showReferralEmailConfirmation);
}

function* sceneWorkflows() {
  yield* serve(app.scenes.accountAllMembershipPlans.load, () => loadAllMembershipPlans);
}

/** Starts listening for everything that concerns the member’s account. */
export function* watchAccount() {
  yield* accountSettingsWorkflows();
  yield* sceneWorkflows();
  yield* serve(app.account.changePassword, () => changePassword);
  yield* serve(app.reloadAfterPaymentInWebView, () => reloadAfterPaymentInWebView);
}
