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

/** Whether the member is inside, in a flow that is no more theirs, and loses no words by leaving it. */
function* isInWrongFlow() {
  const navigation = yield* select(selectors.app.getNavigation);
  if (!mayOpenMemberScene(navigation) || mayHaveUnsavedInput(navigation)) return false;
  const { isPartialMember } = getMembershipType(yield* select(selectors.getAccountCurrentMembershipPlan));
  const flow = isPartialMember ? AVAILABLE_FLOWS.APP_PARTIAL : yield* getMemberFlow();
  return flow !== getActiveFlowRoot(navigation).flowSceneName;
}

/** Leads a member whose plan has changed, here, on another device or overnight, into the flow that fits it. */
export function* openFlowForPlan() {
  if (yield* isInWrongFlow()) yield* continueAgreements();
}

export function* followPlan(account: ApiDone) {
  if (isSuccess(account) && !(yield* select(selectors.app.isProcessingPayment))) yield* openFlowForPlan();
}

/**
 * They may have been writing when it changed, or have had the app open when their last day ended: nobody is shut out before
 * the server has been asked.
 */
export function* followPlanLater() {
  if ((yield* select(selectors.app.isProcessingPayment)) || !(yield* isInWrongFlow())) return;
  if (yield* isActive()) yield* continueAgreements();
  else yield* put(actions.app.refreshAccount());
}
