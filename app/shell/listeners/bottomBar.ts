import { actions } from '../../actions/actions';
import { AppConfig } from '../../config/AppConfig';
import { AGREEMENT_PAGES } from '../../model/navigation/flows';
import { getLastRouteInActiveFlowScene } from '../../model/navigation/navigationState';
import type { Transition } from '../../model/navigation/params';
import type { SceneName } from '../../model/navigation/scenes';
import { selectors } from '../../selectors/selectors';
import type { RootState } from '../../store/types';
import type { AppStore } from '../configureStore';

const HIDING: readonly (Transition | undefined)[] = [
  'fade',
  'popup',
  'fadeSlide',
  'slideAndHide',
  'fadeInNoNav',
  'fadeReset',
];
const KEEPING: readonly (Transition | undefined)[] = ['slideFromRightReset', 'fadeIn'];
/** However they were opened: the bar would cover the message box, and the button that agrees. */
const NEVER_OVER: readonly (SceneName | undefined)[] = ['Conversation', ...AGREEMENT_PAGES];

const topRoute = (state: RootState) => {
  const route = getLastRouteInActiveFlowScene(selectors.app.getNavigation(state));
  return { key: route?.key, name: route?.routeName, transition: route?.params.transition };
};

/**
 * Shows or hides the bottom bar by the way in which the scene on top was opened. That happens only when another scene
 * comes on top: a scene that hides the bar itself keeps it hidden, whatever else changes in the store.
 */
export function followTopScene({ dispatch, getState, subscribe }: AppStore) {
  let known = topRoute(getState());
  return subscribe(() => {
    const { skipNavigationChange } = AppConfig;
    AppConfig.skipNavigationChange = false;

    const { key, name, transition } = topRoute(getState());
    if (key === known.key && transition === known.transition) return;
    known = { key, name, transition };
    const mayShow = !NEVER_OVER.includes(name);
    if (mayShow && (skipNavigationChange || KEEPING.includes(transition))) return;

    const visible = mayShow && !HIDING.includes(transition);
    if (visible !== selectors.app.getApp(getState()).bottomNavigationVisible) {
      dispatch(actions.app.toggleBottomNavigation({ data: { visible } }));
    }
  });
}
