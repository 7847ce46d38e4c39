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

/**
 * `keysGiven` counts the scene keys, so that no key is ever reused: the params of an open scene may still contain the key of a
 * scene that has closed.
 */
type State = NavigationState & { keysGiven: number };
type Stack = readonly SceneRoute[];

/** With these transitions the new scene replaces the route whose key is in its params, and all routes above that one. */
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

/** Makes another flow active. The previous flow returns to its first scene. */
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

/** Params that identify a record. `searchType` is one, because it identifies a search's filters and results. */
const RECORD_PARAM = /^id$|Id$|^searchType$/;

/** Web pages are identified by their URL, galleries by their photos. */
const contentIdsOf = ({ pageDetails, media }: Partial<ParamsOf<'WebView'> & ParamsOf<'ImageGallery'>>) => ({
  pageId: pageDetails?.uri,
  mediaId: media?.map(({ id }) => id),
});

/** The ids in the params as one text, so that 12 equals "12". */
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
  // With other ids it is another scene. Its new key mounts it anew, and neither the old params nor a late `back(key)` for the
  // previous scene affect it.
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

/** Closes the scene with that key and all above it, or the one on top. Never closes the first scene of the stack. */
function back(stack: Stack, key?: string): Stack {
  const position = key ? stack.findIndex((route) => route.key === key) : stack.length - 1;
  return position > 0 ? stack.slice(0, position) : stack;
}

/** Closes all pages of the group. `next` takes the place of the lowest of them. The first scene of the stack never closes. */
function finish(stack: Stack, { group, next }: FinishAction, newKey: string): Stack {
  const isDone = (route: SceneRoute) => route !== stack[0] && isInPageGroup(route, group);
  const place = stack.findIndex(isDone);
  if (place < 0) return stack;
  const below = stack.slice(0, place);
  const above = stack.slice(place).filter((route) => !isDone(route));
  return [...(next ? stackWithScene(below, next, newKey) : below), ...above];
}

/** Gives the flow a new key, so that the navigator mounts all its scenes anew. */
const remountFlow = ({ index, routes, keysGiven }: State): State => ({
  index,
  routes: routes.map((flow, position) =>
    position === index ? { ...flow, key: `${flow.routeName}-${keysGiven + 1}` } : flow,
  ),
  keysGiven: keysGiven + 1,
});

/** The whole navigation state: the active flow, and the stack of scenes of every flow. */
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
