import { put, select } from 'typed-redux-saga';
import { actions } from '../../actions/actions';
import { dismissKeyboardOnAndroid } from '../../actions/app/navigation';
import {
  getActiveFlowRoot,
  getLastRouteInActiveFlowScene,
  isOfGroup,
  type PageGroup,
} from '../../model/navigation/navigationState';
import type { SceneTarget } from '../../model/navigation/params';
import { selectors } from '../../selectors/selectors';

/** Asked before an answer leads the member anywhere: whether a page of the group that sent the change is on show. */
export function* isOnShow(group: PageGroup) {
  const page = getLastRouteInActiveFlowScene(yield* select(selectors.app.getNavigation));
  return page !== null && isOfGroup(page, group);
}

/** Whether one of its pages is still there, wherever it lies. */
export function* isOpen(group: PageGroup) {
  const { routes } = getActiveFlowRoot(yield* select(selectors.app.getNavigation)).flowScene;
  return routes.some((route) => isOfGroup(route, group));
}

/** The pages that sent the change have done their work and go, or `next` takes their place. */
export function* finish({ callerScene, assignmentId }: PageGroup, next?: SceneTarget) {
  if (!callerScene) return;
  const group = { callerScene, assignmentId };
  if (yield* isOnShow(group)) dismissKeyboardOnAndroid();
  yield* put(actions.app.navigation.finish(group, next));
}
