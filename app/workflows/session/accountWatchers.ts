/*
 * Connects the actions and requests of the member's account with the tasks that serve them.
 * `handleAction` binds a task to an action of the app, and the task makes its own requests.
 * `runAfter` binds one to the end of an API request, whose status and request data the task then
 * reads.
 */
import { actions, settings } from '../../actions/actions';
import { handleAction, runAfter } from '../../actions/requests/handleAction';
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

/**
 * The bindings are made one after another, so each call must return before the next task is bound.
 */
function* accountSettingsWorkflows() {
  yield* handleAction(app.account.agreeToPolicies, () => agreeToPolicies);
  yield* handleAction(app.account.updateMarketingAgreement, () => updateMarketingAgreement);
  yield* handleAction(app.account.updateReferAFriendCode, () => updateReferAFriendCode);
  yield* handleAction(app.account.applyPromoCode, () => applyPromoCode);

  // This also runs for updates that other tasks request, such as the marketing answer, which is
  // why they can suppress its toast.
  yield* runAfter([settings.account.updateSettings], () => updateSettings);
  yield* runAfter([settings.account.requestPasswordReset], () => requestPasswordReset);
  yield* runAfter([settings.account.createIncompleteMembershipPlan], () => createIncompleteMembershipPlan);
  // Unlike the creation of a plan above, an update of one is followed by `restorePrices`.
  yield* runAfter([settings.account.updateIncompleteMembershipPlan], () => restorePrices);
  yield* runAfter([settings.account.sendReferralEmail], () => showReferralEmailConfirmation);
}

function* sceneWorkflows() {
  yield* handleAction(app.scenes.accountAllMembershipPlans.load, () => loadAllMembershipPlans);
}

/** Binds the tasks for the member's account to their actions. */
export function* watchAccount() {
  yield* accountSettingsWorkflows();
  yield* sceneWorkflows();
  yield* handleAction(app.account.changePassword, () => changePassword);
  yield* handleAction(app.reloadAfterPaymentInWebView, () => reloadAfterPaymentInWebView);
}
