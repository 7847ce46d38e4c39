/*
 * Builds the plain objects that tell the navigator to open, push, close or reset scenes, and gives
 * each way of opening its transition. Most creators go through `createNavigateAction`, which also
 * closes the keyboard on Android. Creating such an action therefore has a side effect, even if it
 * is never dispatched. `modalPush` and `finish` build their objects directly and leave the
 * keyboard alone.
 */
import type { FlowName } from '../../model/navigation/flows';
import type { PageGroup } from '../../model/navigation/navigationState';
import type {
  CommonParams,
  ParamsOf,
  PlainScene,
  RouteParams,
  SceneTarget,
  Transition,
} from '../../model/navigation/params';
import type { SceneName } from '../../model/navigation/scenes';
import { device } from '../../platform/device';
import { dismissKeyboard } from '../../platform/keyboard';

/**
 * The action types below refer to these constants with `typeof`, so a check of `type` narrows
 * `NavigationAction` to one of them.
 */
export const NAVIGATE = 'Navigation/NAVIGATE';
export const BACK = 'Navigation/BACK';
export const RESET = 'Navigation/RESET';
export const PUSH = 'Navigation/PUSH';
export const FINISH = 'Navigation/FINISH';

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
/**
 * Describes a stack of exactly one scene: `index` 0 points to the only entry of `actions`.
 */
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
export type FinishAction = {
  type: typeof FINISH;
  group: PageGroup;
  /**
   * `finish` makes it from `modalPush`, so it has the `fadeSlide` transition and no key.
   */
  next?: NavigateAction;
};
export type NavigationAction = NavigateAction | BackAction | ResetAction | PushAction | FinishAction;

/**
 * A scene brings its own params type through `SceneTarget`, a flow takes just the common params.
 */
type Target = (SceneTarget | { scene: FlowName; params?: CommonParams }) & { key?: string };

/** The params of a scene as the last argument, which may be left out where the scene needs none. */
type ParamsArgument<Name extends SceneName> = [Name] extends [PlainScene]
  ? [params?: ParamsOf<Name>]
  : [params: ParamsOf<Name>];

/** On iOS, the keyboard closes together with the scene that has opened it. */
export function dismissKeyboardOnAndroid() {
  if (device.os === 'android') dismissKeyboard();
}

/**
 * Missing params or a missing key are left out of the object, not set to `undefined`.
 */
function createNavigateAction(routeName: string, params?: CommonParams, key?: string): NavigateAction {
  dismissKeyboardOnAndroid();
  return { type: NAVIGATE, routeName, ...(params && { params }), ...(key && { key }) };
}

/**
 * Keeps the transition that the params may already have, unlike the creators with a fixed one.
 */
export const navigateTo = ({ scene, params, key }: Target) => createNavigateAction(scene, params, key);

export function back(key?: string): BackAction {
  dismissKeyboardOnAndroid();
  return key ? { type: BACK, key } : { type: BACK };
}

/**
 * The fixed transition is spread last and wins: `navigate` turns `fade` into `slideFromRight`. A
 * key in the target is dropped.
 */
const createNavigate =
  (transition: Transition) =>
  ({ scene, params }: Target): NavigateAction =>
    createNavigateAction(scene, { ...params, transition });

/**
 * Puts the key inside the params, not beside them: key `K` becomes `params.key`. It also replaces
 * a `key` that the params had, even if the target has none.
 */
const createReset =
  (transition: Transition) =>
  ({ scene, params, key }: Target): NavigateAction =>
    createNavigateAction(scene, { ...params, key, transition });

export const navigate = createNavigate('slideFromRight');
export const navigateReset = createReset('slideFromRightReset');
export const modal = createNavigate('fade');
export const modalFade = createNavigate('fadeIn');
export const modalFadeNoNav = createNavigate('fadeInNoNav');
export const modalReset = createReset('fadeReset');

/**
 * Differs from `createNavigate` in that it passes the key on, beside the params.
 */
export const modalNavigate = ({ scene, params, key }: Target): NavigateAction =>
  createNavigateAction(scene, { ...params, transition: 'fadeSlide' }, key);

/**
 * Drops the target's key.
 */
export const modalPush = ({ scene, params }: Target): PushAction => ({
  type: PUSH,
  routeName: scene,
  params: { ...params, transition: 'fadeSlide' },
});

/**
 * Closes a group of pages, wherever they are in the stack. `next` opens in their place. The keyboard stays open, because a page
 * above them may be using it.
 */
export const finish = (group: PageGroup, next?: SceneTarget): FinishAction => ({
  type: FINISH,
  group,
  ...(next && { next: { ...modalPush(next), type: NAVIGATE } }),
});

/**
 * The caller's params come last here, so their transition replaces `popup`.
 */
export const popup = (params?: RouteParams): NavigateAction =>
  createNavigateAction('Popup', { transition: 'popup', ...params });

/**
 * The inner action comes from `createNavigateAction`, so a reset closes the keyboard on Android
 * too.
 */
const resetTo = (scene: SceneName, params?: CommonParams): ResetAction => ({
  type: RESET,
  index: 0,
  actions: [createNavigateAction(scene, params)],
});

/** @public */
export const resetFlow = <Name extends SceneName>(scene: Name, ...[params]: ParamsArgument<Name>) =>
  resetTo(scene, params);

/**
 * Overrides any transition in the params, whereas `resetFlow` passes them on unchanged. Without
 * params, just `{ transition: 'reset' }` remains.
 */
export const reset = <Name extends SceneName>(scene: Name, ...[params]: ParamsArgument<Name>) =>
  resetTo(scene, { ...params, transition: 'reset' });
