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

/**
 * Whether the page on top belongs to the group that sent the change. Check this before a reply opens another page: a
 * member who has gone to another page must not be taken away from it.
 */
export function* isGroupOnTop(group: PageGroup) {
  const page = getLastRouteInActiveFlowScene(yield* select(selectors.app.getNavigation));
  return page !== null && isInPageGroup(page, group);
}

/** Whether a page of the group is still open, even if others cover it. */
export function* isGroupOpen(group: PageGroup) {
  const { routes } = getActiveFlowRoot(yield* select(selectors.app.getNavigation)).flowScene;
  return routes.some((route) => isInPageGroup(route, group));
}

/** Closes the pages that sent the change, or replaces them with `next`. */
export function* closePageGroup({ callerScene, assignmentId }: PageGroup, next?: SceneTarget) {
  if (!callerScene) return;
  const group = { callerScene, assignmentId };
  if (yield* isGroupOnTop(group)) dismissKeyboardOnAndroid();
  yield* put(actions.app.navigation.finish(group, next));
}

/**
 * Resets the app to the given tab, which also closes the pages that sent the change. If the member is on another page
 * by now, or if the reset would close a page with unsaved input, it only closes the pages that sent the change.
 */
export function* resetToTab(tab: PlainScene, group: PageGroup) {
  const mayReset =
    (yield* isGroupOnTop(group)) && !mayHaveUnsavedInput(yield* select(selectors.app.getNavigation));
  yield* mayReset ? put(actions.app.navigation.reset(tab)) : closePageGroup(group);
}
