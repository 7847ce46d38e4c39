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

/** The params by which an open scene counts as the target: all of the target's, unless fewer are given. */
type Match = Readonly<Record<string, unknown>>;

/** The one way in which a notification moves the member: never in the foreground, never past an agreement. */
function* navigateIfPressed({ isPressed }: Notice, move: () => NavigationAction) {
  if (isPressed && (yield* mayNavigate())) yield* put(move());
}

/** To be asked after a wait for an answer. A notification that leads nowhere stays in the list. */
export const mayStillNavigate = ({ navigation }: Notice) =>
  mayNavigate(getLastRouteInActiveFlowScene(navigation));

/** What lies over the pages that hold the member's words: a notification closes nothing else. */
function getClosableRoutes(navigation: NavigationState) {
  const { routes } = getActiveFlowRoot(navigation).flowScene;
  return { index: 0, routes: [{ routes: routes.slice(findPageWithInput(routes) + 1) }] };
}

/** False: it is on top already. A route: that one must close first. */
function shouldNavigateToTheScene({ navigation }: Notice, scene: SceneName, match: Match) {
  const closable = getClosableRoutes(navigation);
  const matching = getRouteInActiveFlowSceneWithParams(closable, scene, match);
  if (matching && matching === getLastRouteInActiveFlowScene(closable)) return false;
  return getRouteInActiveFlowScene(closable, scene) ?? true;
}

/** Gives whether it was on top already. */
function* openOnce(notice: Notice, scene: SceneName, match: Match, open: () => NavigationAction) {
  const should = shouldNavigateToTheScene(notice, scene, match);
  if (!should) return true;
  if (should !== true) yield* navigateIfPressed(notice, () => back(should.key));
  yield* navigateIfPressed(notice, open);
  return false;
}

export const navigateToScene = (notice: Notice, target: SceneTarget, match: Match = { ...target.params }) =>
  openOnce(notice, target.scene, match, () => modalNavigate(target));

/** The search becomes the only scene of the flow, unless that would close a page that holds the member's words. */
export const resetToSearch = (notice: Notice, params: ParamsOf<'Search'>) =>
  openOnce(notice, 'Search', { ...params }, () =>
    mayHaveUnsavedInput(notice.navigation)
      ? modalNavigate({ scene: 'Search', params })
      : reset('Search', params),
  );

function isSceneWithParams({ navigation }: Notice, scene: SceneName, match: Match) {
  const { flowRootScene } = getActiveFlowRoot(navigation);
  return getRouteInActiveFlowSceneWithParams(navigation, scene, match) === flowRootScene;
}

/** Closes nothing first: the navigator itself goes back to a scene of that name that is open. */
export function* openDirectly(notice: Notice, target: SceneTarget, match: Match = { ...target.params }) {
  if (!isSceneWithParams(notice, target.scene, match))
    yield* navigateIfPressed(notice, () => modalNavigate(target));
}

/** For a scene that loads as it opens, when what it shows has changed under the same params: an open one closes first. */
export function* reopenScene(notice: Notice, target: SceneTarget) {
  const open = getRouteInActiveFlowScene(
    getClosableRoutes(yield* select(selectors.app.getNavigation)),
    target.scene,
  );
  if (open) yield* navigateIfPressed(notice, () => back(open.key));
  yield* navigateIfPressed(notice, () => modalNavigate(target));
}
