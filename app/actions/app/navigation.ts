import type { FlowName } from '../../model/navigation/flows';
import type { RouteParams, Transition } from '../../model/navigation/params';
import type { SceneName } from '../../model/navigation/scenes';
import { device } from '../../platform/device';
import { dismissKeyboard } from '../../platform/keyboard';

export const NAVIGATE = 'Navigation/NAVIGATE';
export const BACK = 'Navigation/BACK';
export const RESET = 'Navigation/RESET';
export const PUSH = 'Navigation/PUSH';

export type NavigateAction = {
  type: typeof NAVIGATE;
  routeName: string;
  params?: RouteParams;
  key?: string;
};
export type BackAction = {
  type: typeof BACK;
  key?: string;
};
export type ResetAction = {
  type: typeof RESET;
  index: 0;
  actions: [NavigateAction];
};
export type PushAction = {
  type: typeof PUSH;
  routeName: string;
  params: RouteParams;
};
export type NavigationAction = NavigateAction | BackAction | ResetAction | PushAction;

export type Destination = SceneName | FlowName | 'Popup';

interface Target {
  scene: Destination;
  params?: RouteParams;
  key?: string;
}

/** On iOS the keyboard leaves with the scene that raised it. */
function dismissKeyboardOnAndroid() {
  if (device.os === 'android') dismissKeyboard();
}

export function navigateTo({ scene, params, key }: Target): NavigateAction {
  dismissKeyboardOnAndroid();
  return { type: NAVIGATE, routeName: scene, ...(params && { params }), ...(key && { key }) };
}

export function back(key?: string): BackAction {
  dismissKeyboardOnAndroid();
  return key ? { type: BACK, key } : { type: BACK };
}

const entering =
  (transition: Transition) =>
  ({ scene, params }: Target): NavigateAction =>
    navigateTo({ scene, params: { ...params, transition } });

const replacing =
  (transition: Transition) =>
  ({ scene, params, key }: Target): NavigateAction =>
    navigateTo({ scene, params: { ...params, key, transition } });

export const navigate = entering('slideFromRight');
export const navigateReset = replacing('slideFromRightReset');
export const modal = entering('fade');
export const modalFade = entering('fadeIn');
export const modalFadeNoNav = entering('fadeInNoNav');
export const modalReset = replacing('fadeReset');

export const modalNavigate = ({ scene, params, key }: Target): NavigateAction =>
  navigateTo({ scene, params: { ...params, transition: 'fadeSlide' }, key });

export const modalPush = ({ scene, params }: Target): PushAction => ({
  type: PUSH,
  routeName: scene,
  params: { ...params, transition: 'fadeSlide' },
});

export const popup = (params?: RouteParams): NavigateAction =>
  navigateTo({ scene: 'Popup', params: { transition: 'popup', ...params } });

export const resetFlow = (scene: SceneName, params?: RouteParams): ResetAction => ({
  type: RESET,
  index: 0,
  actions: [navigateTo({ scene, params })],
});

export const reset = (scene: SceneName, params?: RouteParams): ResetAction =>
  resetFlow(scene, { ...params, transition: 'reset' });
