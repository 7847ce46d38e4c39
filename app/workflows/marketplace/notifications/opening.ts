import { put, select } from 'typed-redux-saga';
import { actions } from '../../../actions/actions';
import type { NavigationAction } from '../../../actions/app/navigation';
import {
  findPageWithInput,
  getActiveFlowRoot,
  getLastRouteInActiveFlowScene,
  getRouteInActiveFlowScene,
  getRouteInActiveFlowSceneWithParams,
  mayHaveUnsavedInput,
  type NavigationState,
} from '../../../model/navigation/navigationState';
import type { ParamsOf, SceneTarget } from '../../../model/navigation/params';
import type { SceneName } from '../../../model/navigation/scenes';
import { selectors } from '../../../selectors/selectors';
import { mayNavigate } from '../mayNavigate';
import type { Notice } from './notice';

const { back, modalNavigate, reset } = actions.app.navigation;

/** An open scene with these params counts as the target. By default, they are all of the target's params. */
type Match = Readonly<Record<string, unknown>>;

/**
 * Every navigation of a notification goes through this function. It does nothing for a notification in the foreground,
 * or while an agreement page is open.
 */
function* navigateIfPressed({ isPressed }: Notice, move: () => NavigationAction) {
  if (isPressed && (yield* mayNavigate())) yield* put(move());
}

/**
 * Check this after waiting for a reply: the member may have gone to another scene since. If it is false, end with
 * `STOP`, so that the notification stays in the list.
 */
export const mayStillNavigate = ({ navigation }: Notice) =>
  mayNavigate(getLastRouteInActiveFlowScene(navigation));

/** The routes above the last page with unsaved input. A notification may close only these. */
function getClosableRoutes(navigation: NavigationState) {
  const { routes } = getActiveFlowRoot(navigation).flowScene;
  return { index: 0, routes: [{ routes: routes.slice(findPageWithInput(routes) + 1) }] };
}

/**
 * Returns false if the scene is already on top. Returns the route of an open scene with this name, which must close
 * first. Returns true if there is none.
 */
function shouldNavigateToTheScene({ navigation }: Notice, scene: SceneName, match: Match) {
  const closable = getClosableRoutes(navigation);
  const matching = getRouteInActiveFlowSceneWithParams(closable, scene, match);
  if (matching && matching === getLastRouteInActiveFlowScene(closable)) return false;
  return getRouteInActiveFlowScene(closable, scene) ?? true;
}

/** Opens a scene, unless it is already on top. Returns whether it was. */
function* openOnce(notice: Notice, scene: SceneName, match: Match, open: () => NavigationAction) {
  const should = shouldNavigateToTheScene(notice, scene, match);
  if (!should) return true;
  if (should !== true) yield* navigateIfPressed(notice, () => back(should.key));
  yield* navigateIfPressed(notice, open);
  return false;
}

export const navigateToScene = (notice: Notice, target: SceneTarget, match: Match = { ...target.params }) =>
  openOnce(notice, target.scene, match, () => modalNavigate(target));

/** Resets the flow to the search. If that would close a page with unsaved input, the search opens on top instead. */
export const resetToSearch = (notice: Notice, params: ParamsOf<'Search'>) =>
  openOnce(notice, 'Search', { ...params }, () =>
    mayHaveUnsavedInput(notice.navigation)
      ? modalNavigate({ scene: 'Search', params })
      : reset('Search', params),
  );

/** Whether the scene at the bottom of the stack has this name and these params. */
function isSceneWithParams({ navigation }: Notice, scene: SceneName, match: Match) {
  const { flowRootScene } = getActiveFlowRoot(navigation);
  return getRouteInActiveFlowSceneWithParams(navigation, scene, match) === flowRootScene;
}

/**
 * Opens a scene without closing another one first. If a scene of that name is already open, the navigator goes back to
 * it. Does nothing if the scene is at the bottom of the stack.
 */
export function* openDirectly(notice: Notice, target: SceneTarget, match: Match = { ...target.params }) {
  if (!isSceneWithParams(notice, target.scene, match))
    yield* navigateIfPressed(notice, () => modalNavigate(target));
}

/**
 * Opens a scene. If it is already open, it closes first, so that it loads again. Use this for scenes that load only
 * when they open, and whose contents have changed although their params are the same.
 */
export function* reopenScene(notice: Notice, target: SceneTarget) {
  const open = getRouteInActiveFlowScene(
    getClosableRoutes(yield* select(selectors.app.getNavigation)),
    target.scene,
  );
  if (open) yield* navigateIfPressed(notice, () => back(open.key));
  yield* navigateIfPressed(notice, () => modalNavigate(target));
}
