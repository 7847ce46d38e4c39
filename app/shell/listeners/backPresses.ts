import { actions } from '../../actions/actions';
import { ignoreBackButton, listenForBack } from '../../hooks/useBackPress';
import { INITIAL_SCENE_BY_FLOW } from '../../model/navigation/flows';
import { getActiveFlowRoot, type SceneRoute } from '../../model/navigation/navigationState';
import { selectors } from '../../selectors/selectors';
import type { AppStore } from '../configureStore';
import { TRANSITION_TIME } from '../navigation/transitionTime';

const { back, reset } = actions.app.navigation;

/** Whether the page on top has closed and uncovered another one. A page that has replaced it may be left at once. */
const hasClosed = (before: readonly SceneRoute[], now: readonly SceneRoute[]) => {
  const [top, uncovered] = [before.at(-1)?.key, now.at(-1)?.key];
  return now.every(({ key }) => key !== top) && before.some(({ key }) => key === uncovered);
};

/**
 * Handles presses of the back button that no scene has handled: closes the scene on top, then goes from any tab to the first
 * scene of the flow, and from there out of the app. It subscribes before all scenes, and is therefore called after them. After
 * a page has closed, presses are ignored for a moment, because they were meant for that page.
 */
export function goBackOnPress({ dispatch, getState, subscribe }: AppStore) {
  const activeFlow = () => getActiveFlowRoot(selectors.app.getNavigation(getState()));
  let { routes } = activeFlow().flowScene;
  const stopFollowing = subscribe(() => {
    const before = routes;
    routes = activeFlow().flowScene.routes;
    if (routes !== before && hasClosed(before, routes)) ignoreBackButton(TRANSITION_TIME);
  });

  const stopListening = listenForBack(() => {
    const { flowScene, flowSceneName, flowRootSceneName } = activeFlow();
    const firstScene = INITIAL_SCENE_BY_FLOW[flowSceneName];
    if (flowScene.routes.length > 1) dispatch(back());
    else if (flowRootSceneName !== firstScene) dispatch(reset(firstScene));
    else return false;
    return true;
  });
  return () => {
    stopFollowing();
    stopListening();
  };
}
