import { actions } from '../../actions/actions';
import { INITIAL_SCENE_BY_FLOW } from '../../model/navigation/flows';
import { getActiveFlowRoot } from '../../model/navigation/navigationState';
import { backButton } from '../../platform/backButton';
import { selectors } from '../../selectors/selectors';
import type { AppStore } from '../configureStore';

const { back, reset } = actions.app.navigation;

/**
 * A press that no scene takes closes the scene on top, then leads from any tab to the first scene of the flow, and from
 * there out of the app. It listens before every scene, and so is asked after them.
 */
export const goBackOnPress = ({ dispatch, getState }: AppStore) =>
  backButton.listen(() => {
    const { flowScene, flowSceneName, flowRootSceneName } = getActiveFlowRoot(
      selectors.app.getNavigation(getState()),
    );
    const firstScene = INITIAL_SCENE_BY_FLOW[flowSceneName];
    if (flowScene.routes.length > 1) dispatch(back());
    else if (flowRootSceneName !== firstScene) dispatch(reset(firstScene));
    else return false;
    return true;
  });
