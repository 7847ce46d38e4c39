import { actionsSettings } from '../../actions/actions';
import { watchTask } from '../../actions/requests/watchTask';
import { load as loadAllMembershipPlans } from './account/accountAllMembershipPlans';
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
import { copyToClipboard } from './copyToClipboard';
import { customNativeShareFunction } from './customNativeShareFunction';
import { requestAppReviewPopup } from './requestAppReviewPopup';

const { api, app } = actionsSettings;

function* accountSettingsWorkflows() {
  yield* watchTask(app.account.agreeToPolicies.REQUEST, agreeToPolicies);
  yield* watchTask(app.account.updateMarketingAgreement.REQUEST, updateMarketingAgreement);
  yield* watchTask(app.account.updateReferAFriendCode.REQUEST, updateReferAFriendCode);
  yield* watchTask(app.account.applyPromoCode.REQUEST, applyPromoCode);

  yield* watchTask(api.account.updateSettings.DONE, updateSettings);
  yield* watchTask(api.account.requestPasswordReset.DONE, requestPasswordReset);
  yield* watchTask(api.account.createIncompleteMembershipPlan.DONE, createIncompleteMembershipPlan);
  yield* watchTask(api.account.sendReferralEmail.DONE, showReferralEmailConfirmation);
}

function* sceneWorkflows() {
  yield* watchTask(app.scenes.accountAllMembershipPlans.load.REQUEST, loadAllMembershipPlans);
}

/** Starts listening for everything that concerns the member’s account, and for the phone’s own services. */
export function* watchAccount() {
  yield* accountSettingsWorkflows();
  yield* sceneWorkflows();
  yield* watchTask(app.account.changePassword.REQUEST, changePassword);
  yield* watchTask(app.reloadAfterPaymentInWebView.REQUEST, reloadAfterPaymentInWebView);
  yield* watchTask(app.requestAppReviewPopup.REQUEST, requestAppReviewPopup);
  yield* watchTask(app.copyToClipboard.REQUEST, copyToClipboard);
  yield* watchTask(app.customNativeShareFunction.REQUEST, customNativeShareFunction);
}
