import { put, select } from 'typed-redux-saga';
import { actions } from '../../actions/actions';
import { dismissKeyboardOnAndroid } from '../../actions/app/navigation';
import {
  getActiveFlowRoot,
  getLastRouteInActiveFlowScene,
  isInPageGroup,
  mayHaveUnsavedInput,
  type PageGroup,
} from '../../model/navigation/navigationState';
import type { PlainScene, SceneTarget } from '../../model/navigation/params';
import { selectors } from '../../selectors/selectors';

/** Asked before an answer leads the member anywhere: whether a page of the group that sent the change is on show. */
export function* isGroupOnTop(group: PageGroup) {
  const page = getLastRouteInActiveFlowScene(yield* select(selectors.app.getNavigation));
  return page !== null && isInPageGroup(page, group);
}

/** Whether one of its pages is still there, wherever it lies. */
export function* isGroupOpen(group: PageGroup) {
  const { routes } = getActiveFlowRoot(yield* select(selectors.app.getNavigation)).flowScene;
  return routes.some((route) => isInPageGroup(route, group));
}

/** The pages that sent the change have done their work and go, or `next` takes their place. */
export function* closePageGroup({ callerScene, assignmentId }: PageGroup, next?: SceneTarget) {
  if (!callerScene) return;
  const group = { callerScene, assignmentId };
  if (yield* isGroupOnTop(group)) dismissKeyboardOnAndroid();
  yield* put(actions.app.navigation.finish(group, next));
}

/**
 * The same, and the member stands in that tab as if they had just opened it, unless they look at something else by now, or a
 * page of the site on which they are writing lies below: that would close with the rest.
 */
export function* resetToTab(tab: PlainScene, group: PageGroup) {
  const mayReset =
    (yield* isGroupOnTop(group)) && !mayHaveUnsavedInput(yield* select(selectors.app.getNavigation));
  yield* mayReset ? put(actions.app.navigation.reset(tab)) : closePageGroup(group);
}
