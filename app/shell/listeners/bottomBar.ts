import { actions } from '../../actions/actions';
import { AppConfig } from '../../config/AppConfig';
import { AGREEMENT_PAGES } from '../../model/navigation/flows';
import { getLastRouteInActiveFlowScene } from '../../model/navigation/navigationState';
import type { Transition } from '../../model/navigation/params';
import type { SceneName } from '../../model/navigation/scenes';
import { selectors } from '../../selectors/selectors';
import type { RootState } from '../../store/types';
import type { AppStore } from '../configureStore';

const HIDING_TRANSITIONS: readonly (Transition | undefined)[] = [
  'fade',
  'popup',
  'fadeSlide',
  'slideAndHide',
  'fadeInNoNav',
  'fadeReset',
];
const KEEPING_TRANSITIONS: readonly (Transition | undefined)[] = ['slideFromRightReset', 'fadeIn'];
/** These scenes hide the bar with any transition, because it would cover the message box or the button for accepting. */
const SCENES_WITHOUT_BAR: readonly (SceneName | undefined)[] = ['Conversation', ...AGREEMENT_PAGES];

const topRoute = (state: RootState) => {
  const route = getLastRouteInActiveFlowScene(selectors.app.getNavigation(state));
  return { key: route?.key, name: route?.routeName, transition: route?.params.transition };
};

/**
 * Shows or hides the bottom bar, depending on the transition with which the scene on top was opened. Runs only when another
 * scene comes on top, so that a scene can hide the bar itself.
 */
export function updateBottomBar({ dispatch, getState, subscribe }: AppStore) {
  let lastTop = topRoute(getState());
  return subscribe(() => {
    const { skipNavigationChange } = AppConfig;
    AppConfig.skipNavigationChange = false;

    const { key, name, transition } = topRoute(getState());
    if (key === lastTop.key && transition === lastTop.transition) return;
    lastTop = { key, name, transition };
    const mayShow = !SCENES_WITHOUT_BAR.includes(name);
    if (mayShow && (skipNavigationChange || KEEPING_TRANSITIONS.includes(transition))) return;

    const visible = mayShow && !HIDING_TRANSITIONS.includes(transition);
    if (visible !== selectors.app.getApp(getState()).bottomNavigationVisible) {
      dispatch(actions.app.toggleBottomNavigation({ data: { visible } }));
    }
  });
}
