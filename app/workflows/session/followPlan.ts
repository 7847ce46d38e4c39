import { put, select } from 'typed-redux-saga';
import { actions } from '../../actions/actions';
import type { ApiDone } from '../../actions/actionTypes';
import { isSuccess } from '../../actions/requests/request';
import { getMembershipType } from '../../model/membership';
import { AVAILABLE_FLOWS } from '../../model/navigation/flows';
import {
  getActiveFlowRoot,
  mayHaveUnsavedInput,
  mayOpenMemberScene,
} from '../../model/navigation/navigationState';
import { selectors } from '../../selectors/selectors';
import { getMemberFlow } from '../app/startFlow';
import { continueAgreements } from './account/continueAgreements';
import { isActive } from './isActiveMember';

/** Whether the member is in a flow that no longer fits their plan, and can leave it without losing unsaved input. */
function* isInWrongFlow() {
  const navigation = yield* select(selectors.app.getNavigation);
  if (!mayOpenMemberScene(navigation) || mayHaveUnsavedInput(navigation)) return false;
  const { isPartialMember } = getMembershipType(yield* select(selectors.getAccountCurrentMembershipPlan));
  const flow = isPartialMember ? AVAILABLE_FLOWS.APP_PARTIAL : yield* getMemberFlow();
  return flow !== getActiveFlowRoot(navigation).flowSceneName;
}

/** Opens the flow that fits the member's plan if the plan has changed: in this app, on another device, or overnight. */
export function* openFlowForPlan() {
  if (yield* isInWrongFlow()) yield* continueAgreements();
}

export function* followPlan(account: ApiDone) {
  if (isSuccess(account) && !(yield* select(selectors.app.isProcessingPayment))) yield* openFlowForPlan();
}

/**
 * Runs after a page has closed. The plan may have changed while the member was writing on that page, or may have
 * expired while the app was open. An expired plan is first checked with the server, because the member may have renewed
 * it.
 */
export function* followPlanAfterClosing() {
  if ((yield* select(selectors.app.isProcessingPayment)) || !(yield* isInWrongFlow())) return;
  if (yield* isActive()) yield* continueAgreements();
  else yield* put(actions.app.refreshAccount());
}
