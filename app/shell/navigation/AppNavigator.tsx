/*
 * Draws the active flow with React Navigation's `StackView`, but without its container, because
 * the Redux store holds the navigation state. Each route object becomes a card, and the cards are
 * handed over in the shape that `StackView` expects. What it reports comes back through a small
 * `navigation` object: a card that was swiped away becomes a `finish` action, and the start and
 * end of swipes are passed on to `pauseWhileCovered`.
 */
import {
  DefaultTheme,
  LinkingContext,
  LocaleDirContext,
  NavigationContainerRefContext,
  ThemeProvider,
} from '@react-navigation/native';
import { StackView } from '@react-navigation/stack';
import {
  type ComponentProps,
  type ComponentType,
  type ContextType,
  type ReactNode,
  useContext,
  useMemo,
} from 'react';
import { ReactReduxContext, useSelector } from 'react-redux';
import { actions } from '../../actions/actions';
import { Palette } from '../../design/tokens';
import { useAppDispatch } from '../../hooks/useAppDispatch';
import { RouteContext } from '../../hooks/useRoute';
import { getActiveFlowRoot, type SceneRoute } from '../../model/navigation/navigationState';
import type { RouteParams } from '../../model/navigation/params';
import { selectors } from '../../selectors/selectors';
import { pauseWhileCovered, setSwiping } from './pauseWhileCovered';
import { SceneBoundary } from './SceneBoundary';
import { SceneLandmark } from './SceneLandmark';
import { scenes } from './scenes';
import { cardOptions } from './transitions';

type StackProps = ComponentProps<typeof StackView>;
type Card = StackProps['descriptors'][string];

const theme = {
  ...DefaultTheme,
  colors: { ...DefaultTheme.colors, background: Palette.Utility.White.color() },
};
const noLinks = { options: { enabled: false, prefixes: [] } };
/** The cards only check that the context has a value. */
const noContainer = {} as ContextType<typeof NavigationContainerRefContext>;

/** One card for each route object, so a change of one scene's params re-renders only that scene. */
const cards = new WeakMap<SceneRoute, Card>();

/** Runs the scene's module inside the error boundary, because that may throw too. */
function SceneContent({ route }: { route: SceneRoute }) {
  // The types have already checked the params where the scene was opened.
  const Scene = scenes[route.routeName]() as ComponentType<{ params: RouteParams }>;
  return <Scene params={route.params} />;
}

/**
 * Puts a store context of its own around a scene, so that its hooks read the store through
 * `pauseWhileCovered`. The memo goes by the key, not by the route object, so new params don't give
 * the scene another store.
 */
function SceneStore({ route: { key }, children }: { route: SceneRoute; children: ReactNode }) {
  const appContext = useContext(ReactReduxContext);
  const sceneContext = useMemo(() => appContext && pauseWhileCovered(appContext, key), [appContext, key]);
  return <ReactReduxContext value={sceneContext}>{children}</ReactReduxContext>;
}

/**
 * Relies on routes never being changed in place: a changed param needs a new route object, or the
 * old card is found here and the scene keeps its old params.
 */
function cardOf(route: SceneRoute): Card {
  const cached = cards.get(route);
  if (cached) return cached;
  const { key, routeName, params } = route;
  const scene = (
    <RouteContext value={route}>
      <SceneStore route={route}>
        <SceneLandmark>
          <SceneBoundary route={route}>
            <SceneContent route={route} />
          </SceneBoundary>
        </SceneLandmark>
      </SceneStore>
    </RouteContext>
  );
  const card = {
    route: { key, name: routeName, params },
    options: cardOptions(route),
    // Returns the same element each time. React skips an unchanged element, so a new render of
    // `StackView` alone doesn't render the scenes again.
    render: () => scene,
  } as unknown as Card;
  cards.set(route, card);
  return card;
}

/** Renders the active flow's stack of scenes from the store's navigation state. */
export function AppNavigator() {
  const dispatch = useAppDispatch();
  const { flowScene } = getActiveFlowRoot(useSelector(selectors.app.getNavigation));
  const { routes } = flowScene;

  const navigation = useMemo(
    () =>
      ({
        /** A swipe has closed a card. Closes only that scene, because another one may have opened over it meanwhile. */
        dispatch({ source }: { source?: string }) {
          // `source` is the key of the swiped card's route. Actions without one are ignored.
          if (source) dispatch(actions.app.navigation.finish({ callerScene: source }));
        },
        emit({ type }: { type: string }) {
          if (type === 'gestureStart') setSwiping(true);
          // The lifting of the finger doesn't count as the end, because the card still moves then.
          // If the swipe closes the card, the end of the transition is what ends it.
          if (type === 'gestureCancel' || type === 'transitionEnd') setSwiping(false);
        },
      }) as unknown as StackProps['navigation'],
    [dispatch],
  );

  // Here and in `state` the cards come from the same cache, so descriptors and routes match, and
  // only a new route object makes a new card.
  const descriptors = useMemo(
    () => Object.fromEntries(routes.map((route) => [route.key, cardOf(route)])),
    [routes],
  );
  const state: StackProps['state'] = useMemo(
    () => ({
      key: flowScene.key,
      index: flowScene.index,
      routes: routes.map((route) => cardOf(route).route),
      routeNames: [],
      preloadedRoutes: [],
      type: 'stack',
      stale: false,
    }),
    [flowScene, routes],
  );

  // The flow's key on `StackView` mounts a new one when another flow becomes active, so the two
  // stacks aren't taken for one that has changed.
  return (
    <ThemeProvider value={theme}>
      <LocaleDirContext.Provider value="ltr">
        <LinkingContext.Provider value={noLinks}>
          <NavigationContainerRefContext.Provider value={noContainer}>
            <StackView
              key={flowScene.key}
              direction="ltr"
              navigation={navigation}
              state={state}
              descriptors={descriptors}
              describe={({ key }) => descriptors[key]}
            />
          </NavigationContainerRefContext.Provider>
        </LinkingContext.Provider>
      </LocaleDirContext.Provider>
    </ThemeProvider>
  );
}
