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

/** The active flow with its name, and the scene at the bottom of its stack with its name. */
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

/** The pages from `callerScene` on, each of which hands that key on to the next. */
export interface PageGroup {
  callerScene?: string;
  /** The sit that it is about, if any: the first page may list several, and what was begun there about another goes on. */
  assignmentId?: Id;
}

export const isInPageGroup = ({ key, params }: SceneRoute, { callerScene, assignmentId }: PageGroup) =>
  callerScene !== undefined &&
  (key === callerScene ||
    (params.callerScene === callerScene &&
      String(params.assignmentId ?? assignmentId) === String(assignmentId ?? params.assignmentId)));

/** The scene of that name in the active flow that lies lowest. */
export const getRouteInActiveFlowScene = (navigation: Stacks, routeName: SceneName): SceneRoute | null =>
  activeFlow(navigation).routes.find((route) => route.routeName === routeName) ?? null;

/** As above, and opened with these params; 12 and "12" are the same. */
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

/** Pages that alone know what is typed there. Every other editor keeps its text in the store. */
const SCENES_WITH_UNSAVED_INPUT: readonly SceneName[] = [
  'WebView',
  'AccountSettingsDetails',
  'AccountReferFriends',
];

/** Where in the stack the highest page lies that holds the member's words, or -1. Nobody but the member closes it. */
export const findPageWithInput = (routes: readonly SceneRoute[]) =>
  routes.map(({ routeName }) => SCENES_WITH_UNSAVED_INPUT.includes(routeName)).lastIndexOf(true);

/** Whether a reset would close such a page. */
export const mayHaveUnsavedInput = (navigation: NavigationState) =>
  findPageWithInput(activeFlow(navigation).routes) >= 0;

/** The scene on screen. */
export const getLastRouteInActiveFlowScene = (navigation: Stacks): SceneRoute | null =>
  activeFlow(navigation).routes.at(-1) ?? null;

/** Whether the member stands in a flow of their own. */
export const isInMemberFlow = (navigation: NavigationState) =>
  BOTTOM_NAVIGATION_ENABLED_FLOWS.includes(getActiveFlowRoot(navigation).flowSceneName);

/**
 * Whether a pressed notification may lead anywhere. A scene that the active flow lacks opens in the first flow that has
 * it, and one over an agreement page, or over the terms opened from there, would let the member past it.
 */
export function mayOpenMemberScene(navigation: NavigationState) {
  const { routes } = activeFlow(navigation);
  return isInMemberFlow(navigation) && !routes.some((route) => AGREEMENT_PAGES.includes(route.routeName));
}
