import { put, select } from 'typed-redux-saga';
import { actions } from '../../actions/actions';
import type { ApiDone } from '../../actions/actionTypes';
import { isSuccess } from '../../actions/requests/request';
import { getMembershipType } from '../../model/membership';
import { AVAILABLE_FLOWS } from '../../model/navigation/flows';
import {
  getActiveFlowRoot,
  getLastRouteInActiveFlowScene,
  holdsWords,
  mayOpenMemberScene,
  type SceneRoute,
} from '../../model/navigation/navigationState';
import type { ParamsOf } from '../../model/navigation/params';
import { offersPlans } from '../../model/webPages';
import { selectors } from '../../selectors/selectors';
import { getMemberFlow } from '../app/startFlow';
import { continueAgreements } from './account/continueAgreements';

/** Whether the member is inside, in a flow that is no more theirs, and loses no words by leaving it. */
function* isMisplaced() {
  const navigation = yield* select(selectors.app.getNavigation);
  if (!mayOpenMemberScene(navigation) || holdsWords(navigation)) return false;
  const { isPartialMember } = getMembershipType(yield* select(selectors.getAccountCurrentMembershipPlan));
  const flow = isPartialMember ? AVAILABLE_FLOWS.APP_PARTIAL : yield* getMemberFlow();
  return flow !== getActiveFlowRoot(navigation).flowSceneName;
}

/** Leads a member whose plan has changed, here, on another device or overnight, into the flow that fits it. */
export function* enterFlowOfPlan() {
  if (yield* isMisplaced()) yield* continueAgreements();
}

const isOfPlans = ({ routeName, params }: SceneRoute) =>
  routeName === 'WebView' && offersPlans((params as ParamsOf<'WebView'>).pageDetails);

/** Whoever went back before their payment was known may have opened the plans anew, and would pay again. */
export function* closePlans(firstPage?: string) {
  const page = getLastRouteInActiveFlowScene(yield* select(selectors.app.getNavigation));
  if (page && page.key !== firstPage && isOfPlans(page)) yield* put(actions.app.navigation.back(page.key));
}

export function* followPlan(account: ApiDone) {
  if (isSuccess(account) && !(yield* select(selectors.app.isPaying))) yield* enterFlowOfPlan();
}

/** They may have been writing when it changed, or have had the app open when their last day ended. */
export function* followPlanLater() {
  if ((yield* isMisplaced()) && !(yield* select(selectors.app.isPaying)))
    yield* put(actions.app.refreshAccount());
}
