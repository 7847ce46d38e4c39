import type { UnknownAction } from 'redux';
import { actionsSettings } from '../../actions/actions';
import {
  BACK,
  FINISH,
  type FinishAction,
  NAVIGATE,
  type NavigateAction,
  type NavigationAction,
  PUSH,
  type PushAction,
  RESET,
} from '../../actions/app/navigation';
import { type FlowName, INITIAL_SCENE_BY_FLOW, SCENES_BY_FLOW } from '../../model/navigation/flows';
import {
  type FlowRoute,
  findPageWithInput,
  isInPageGroup,
  type NavigationState,
  type SceneRoute,
} from '../../model/navigation/navigationState';
import type { ParamsOf, RouteParams, Transition } from '../../model/navigation/params';
import type { SceneName } from '../../model/navigation/scenes';

/** Keys are counted and never given twice: one that a scene holds on to can't come to mean another scene. */
type State = NavigationState & { keysGiven: number };
type Stack = readonly SceneRoute[];

/** They put the new scene in the place of the route whose key is in the params, and close all above it. */
const REPLACING_TRANSITIONS: readonly (Transition | undefined)[] = [
  'slideFromRightReset',
  'fadeReset',
  'fadeIn',
];

const flowNames = Object.keys(SCENES_BY_FLOW) as FlowName[];
const isFlow = (name: string): name is FlowName => name in SCENES_BY_FLOW;
const hasScene = (flow: FlowName, scene: string) =>
  (SCENES_BY_FLOW[flow] as readonly string[]).includes(scene);

const keyAfter = (keysGiven: number) => `scene-${keysGiven + 1}`;

const atFirstScene = (routeName: FlowName, keysGiven: number): FlowRoute => ({
  key: routeName,
  routeName,
  index: 0,
  routes: [{ key: keyAfter(keysGiven), routeName: INITIAL_SCENE_BY_FLOW[routeName], params: {} }],
});

const initialState: State = {
  index: flowNames.indexOf('Initializing'),
  routes: flowNames.map(atFirstScene),
  keysGiven: flowNames.length,
};

/** The flow that is left forgets its scenes. */
function enterFlow(state: State, name: FlowName): State {
  const index = flowNames.indexOf(name);
  if (index === state.index) return state;
  const { routes, keysGiven } = state;
  return {
    index,
    routes: routes.map((flow, position) =>
      position === state.index ? atFirstScene(flow.routeName, keysGiven) : flow,
    ),
    keysGiven: keysGiven + 1,
  };
}

function changeStack(state: State, change: (stack: Stack, newKey: string) => Stack): State {
  const before = state.routes[state.index].routes;
  const routes = change(before, keyAfter(state.keysGiven));
  if (routes === before) return state;
  return {
    index: state.index,
    routes: state.routes.map((flow, position) =>
      position === state.index ? { ...flow, index: routes.length - 1, routes } : flow,
    ),
    keysGiven: state.keysGiven + 1,
  };
}

/** A search's type is the id of its filters and results. */
const RECORD_PARAM = /^id$|Id$|^searchType$/;

/** A page of the web is known by its address, a gallery by its photos. */
const contentIdsOf = ({ pageDetails, media }: Partial<ParamsOf<'WebView'> & ParamsOf<'ImageGallery'>>) => ({
  pageId: pageDetails?.uri,
  mediaId: media?.map(({ id }) => id),
});

/** Which records the params name, as one text: 12 and "12" are the same. */
const idsOf = (params: RouteParams) =>
  Object.entries({ ...contentIdsOf(params), ...params })
    .filter(([name, value]) => RECORD_PARAM.test(name) && value !== undefined && value !== null)
    .map(([name, value]) => `${name}=${value}`)
    .sort()
    .join();

function stackWithScene(stack: Stack, action: NavigateAction | PushAction, newKey: string): Stack {
  const { routeName, params } = action;
  const key = action.type === NAVIGATE ? action.key : undefined;
  const inputPosition = findPageWithInput(stack);
  const mayReopen = (route: SceneRoute, position: number) =>
    position > inputPosition ||
    (position === inputPosition && idsOf(params ?? route.params) === idsOf(route.params));
  const position =
    action.type === PUSH
      ? -1
      : stack.findIndex((route, position) =>
          key ? route.key === key : route.routeName === routeName && mayReopen(route, position),
        );
  if (position < 0) {
    return [...stack, { key: key ?? newKey, routeName: routeName as SceneName, params: { ...params } }];
  }
  if (!params) return position === stack.length - 1 ? stack : stack.slice(0, position + 1);
  const found = stack[position];
  const ids = idsOf(params);
  // For other records it is another scene: under a new key it is drawn anew, and nothing that was meant for the former
  // one, be it a param or a late `back(key)`, reaches it.
  const reopened =
    ids && ids !== idsOf(found.params)
      ? { ...found, key: newKey, params }
      : { ...found, params: { ...found.params, ...params } };
  return [...stack.slice(0, position), reopened];
}

function open(state: State, action: NavigateAction | PushAction): State {
  const { routeName, params } = action;
  const active = state.routes[state.index].routeName;
  const flow = hasScene(active, routeName) ? active : flowNames.find((name) => hasScene(name, routeName));
  if (!flow) return state;
  return changeStack(enterFlow(state, flow), (stack, newKey) => {
    const opened = stackWithScene(stack, action, newKey);
    if (action.type === PUSH || !REPLACING_TRANSITIONS.includes(params?.transition)) return opened;
    const replaced = opened.findIndex(({ key }) => key === params?.key);
    return replaced < 0 ? opened : [...opened.slice(0, replaced), opened[opened.length - 1]];
  });
}

/** The bottom scene of a stack stays. */
function back(stack: Stack, key?: string): Stack {
  const position = key ? stack.findIndex((route) => route.key === key) : stack.length - 1;
  return position > 0 ? stack.slice(0, position) : stack;
}

/** What follows takes the place of the group's lowest page. All others stay where they are, and so does the bottom scene. */
function finish(stack: Stack, { group, next }: FinishAction, newKey: string): Stack {
  const isDone = (route: SceneRoute) => route !== stack[0] && isInPageGroup(route, group);
  const place = stack.findIndex(isDone);
  if (place < 0) return stack;
  const below = stack.slice(0, place);
  const above = stack.slice(place).filter((route) => !isDone(route));
  return [...(next ? stackWithScene(below, next, newKey) : below), ...above];
}

/** The navigator draws a flow under a new key from scratch, with the same scenes. */
const remountFlow = ({ index, routes, keysGiven }: State): State => ({
  index,
  routes: routes.map((flow, position) =>
    position === index ? { ...flow, key: `${flow.routeName}-${keysGiven + 1}` } : flow,
  ),
  keysGiven: keysGiven + 1,
});

/** The whole navigation: which flow is active and the stack of scenes of every flow. */
export function navigationReducer(state: State = initialState, anyAction: UnknownAction): State {
  const action = anyAction as unknown as NavigationAction;
  switch (action.type) {
    case NAVIGATE:
      return isFlow(action.routeName) ? enterFlow(state, action.routeName) : open(state, action);
    case PUSH:
      return open(state, action);
    case BACK:
      return changeStack(state, (stack) => back(stack, action.key));
    case FINISH:
      return changeStack(state, (stack, newKey) => finish(stack, action, newKey));
    case RESET: {
      const [{ routeName, params }] = action.actions;
      if (!hasScene(state.routes[state.index].routeName, routeName)) return state;
      return changeStack(state, (_, key) => [
        { key, routeName: routeName as SceneName, params: { ...params } },
      ]);
    }
    case actionsSettings.app.reloadRecords.REQUEST:
      return remountFlow(state);
    default:
      return state;
  }
}
