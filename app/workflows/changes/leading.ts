import { put, select } from 'typed-redux-saga';
import { actions } from '../../actions/actions';
import { dismissKeyboardOnAndroid } from '../../actions/app/navigation';
import {
  getActiveFlowRoot,
  getLastRouteInActiveFlowScene,
  isOfFlow,
  type PageFlow,
} from '../../model/navigation/navigationState';
import type { SceneTarget } from '../../model/navigation/params';
import { selectors } from '../../selectors/selectors';

/** Asked before an answer leads the member anywhere: whether a page of the flow that sent the change is on show. */
export function* isOnShow(flow: PageFlow) {
  const page = getLastRouteInActiveFlowScene(yield* select(selectors.app.getNavigation));
  return page !== null && isOfFlow(page, flow);
}

/** Whether one of its pages is still there, wherever it lies. */
export function* isOpen(flow: PageFlow) {
  const { routes } = getActiveFlowRoot(yield* select(selectors.app.getNavigation)).flowScene;
  return routes.some((route) => isOfFlow(route, flow));
}

/** The flow that sent the change has done its work: its pages go, or `next` takes their place. */
export function* finish({ callerScene, assignmentId }: PageFlow, next?: SceneTarget) {
  if (!callerScene) return;
  const flow = { callerScene, assignmentId };
  if (yield* isOnShow(flow)) dismissKeyboardOnAndroid();
  yield* put(actions.app.navigation.finish(flow, next));
}
