import type { Id } from '../records/common';
import { AGREEMENT_PAGES, BOTTOM_NAVIGATION_ENABLED_FLOWS, type FlowName } from './flows';
import type { ParamsOf, RouteParams } from './params';
import type { SceneName } from './scenes';

export interface SceneRoute {
  key: string;
  routeName: SceneName;
  params: RouteParams;
}

/** The scenes of one flow, the first one at the bottom. */
export interface FlowRoute {
  key: string;
  routeName: FlowName;
  /** Position of the scene on top. */
  index: number;
  routes: readonly SceneRoute[];
}

export interface NavigationState {
  /** Position of the active flow. */
  index: number;
  routes: readonly FlowRoute[];
}

type Stacks = { index: number; routes: readonly { routes: readonly SceneRoute[] }[] };

const activeFlow = <State extends Stacks>({ index, routes }: State): State['routes'][number] =>
  routes[index] ?? routes[0];

/** The active flow, and the scene at the bottom of its stack. */
export function getActiveFlowRoot(navigation: NavigationState) {
  const flowScene = activeFlow(navigation);
  const [flowRootScene] = flowScene.routes;
  return {
    flowScene,
    flowSceneName: flowScene.routeName,
    flowRootScene,
    flowRootSceneName: flowRootScene.routeName,
  };
}

/** The scene with the key `callerScene`, and the pages opened from it. Each passes that key on to the next. */
export interface PageGroup {
  callerScene?: string;
  /** Limits the group to one sit. The first page may list several, and pages opened for another sit stay open. */
  assignmentId?: Id;
}

export const isInPageGroup = ({ key, params }: SceneRoute, { callerScene, assignmentId }: PageGroup) =>
  callerScene !== undefined &&
  (key === callerScene ||
    (params.callerScene === callerScene &&
      String(params.assignmentId ?? assignmentId) === String(assignmentId ?? params.assignmentId)));

/** The lowest scene of that name in the stack of the active flow. */
export const getRouteInActiveFlowScene = (navigation: Stacks, routeName: SceneName): SceneRoute | null =>
  activeFlow(navigation).routes.find((route) => route.routeName === routeName) ?? null;

/**
 * Like `getRouteInActiveFlowScene`, but only for a scene that was opened with these params. 12 and "12" count as equal.
 */
export const getRouteInActiveFlowSceneWithParams = <Name extends SceneName>(
  navigation: Stacks,
  routeName: Name,
  params: Partial<ParamsOf<Name>>,
): SceneRoute | null =>
  activeFlow(navigation).routes.find(
    (route) =>
      route.routeName === routeName &&
      Object.entries(params).every(([name, value]) => String(route.params[name]) === String(value)),
  ) ?? null;

/** Pages whose input isn't stored anywhere else. All other editors keep their text in the store. */
const SCENES_WITH_UNSAVED_INPUT: readonly SceneName[] = [
  'WebView',
  'AccountSettingsDetails',
  'AccountReferFriends',
];

/** Position of the topmost page with unsaved input, or -1. Only the member may close that page. */
export const findPageWithInput = (routes: readonly SceneRoute[]) =>
  routes.map(({ routeName }) => SCENES_WITH_UNSAVED_INPUT.includes(routeName)).lastIndexOf(true);

/** Whether a reset of the active flow would close a page with unsaved input. */
export const mayHaveUnsavedInput = (navigation: NavigationState) =>
  findPageWithInput(activeFlow(navigation).routes) >= 0;

/** The scene on screen. */
export const getLastRouteInActiveFlowScene = (navigation: Stacks): SceneRoute | null =>
  activeFlow(navigation).routes.at(-1) ?? null;

/** Whether the active flow is one of the flows for members. */
export const isInMemberFlow = (navigation: NavigationState) =>
  BOTTOM_NAVIGATION_ENABLED_FLOWS.includes(getActiveFlowRoot(navigation).flowSceneName);

/**
 * Whether a pressed notification may open a scene. Not outside the flows for members, because the scene would then open
 * in the first flow that has it. Not above an agreement page or the terms opened from it, because the member could then
 * skip the agreement.
 */
export function mayOpenMemberScene(navigation: NavigationState) {
  const { routes } = activeFlow(navigation);
  return isInMemberFlow(navigation) && !routes.some((route) => AGREEMENT_PAGES.includes(route.routeName));
}
