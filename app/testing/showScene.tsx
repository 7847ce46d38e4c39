import { act, configure, render } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { View } from 'react-native';
import { Provider } from 'react-redux';
import type { UnknownAction } from 'redux';
import { actions } from '../actions/actions';
import { mountedLoads } from '../actions/mountedLoads';
import { useAppSelector } from '../hooks/useAppSelector';
import { RouteContext } from '../hooks/useRoute';
import { getActiveFlowRoot } from '../model/navigation/navigationState';
import type { ParamsOf, RouteParams, SceneTarget } from '../model/navigation/params';
import type { SceneName } from '../model/navigation/scenes';
import { selectors } from '../selectors/selectors';
import { reloadUncoveredScenes } from '../shell/listeners/absences';
import { scenes } from '../shell/navigation/scenes';
import { type clientsForTests, startClient } from './client';

type Options = {
  /** The result of `clientsForTests()`. The workflows then run, with its sandbox. Without it there is only the store. */
  clients?: ReturnType<typeof clientsForTests>;
  /** The e-mail address of the member to sign in. */
  member?: string;
  /** Actions to dispatch before the scene opens, such as `success(settings.account.load, account)`. */
  after?: readonly UnknownAction[];
};

/** Renders the scenes from this position of the stack upwards, without transitions. Covered scenes are hidden. */
function Stack({ from }: { from: number }) {
  const { routes } = getActiveFlowRoot(useAppSelector(selectors.app.getNavigation)).flowScene;
  return routes.slice(from).map((route) => {
    const Scene = scenes[route.routeName]() as ComponentType<{ params: RouteParams }>;
    return (
      <View key={route.key} aria-hidden={route !== routes.at(-1)}>
        <RouteContext value={route}>
          <Scene params={route.params} />
        </RouteContext>
      </View>
    );
  });
}

/**
 * The timeout of `findBy…` in ms. With real timers it is long, because a busy computer is slow. Fake timers don't depend on the
 * computer, so with them a test fails if the content takes longer than a second.
 */
const findTimeout = () => ('clock' in setTimeout ? 1_000 : 10_000);

/**
 * Opens a scene with the real store, and renders it and every scene that it opens, but not those below. Returns the client.
 * Doesn't wait for the scene's loads: use `await screen.findByText(…)` or `await app.settled()`.
 */
export async function showScene<Name extends SceneName>(
  scene: Name,
  params: ParamsOf<Name>,
  { clients, member, after = [] }: Options = {},
) {
  configure({ asyncUtilTimeout: findTimeout() });
  const client = clients ? await clients.start() : startClient({ withWorkflows: false });
  const { store } = client;
  if (member) {
    if (!clients) throw new Error('A member needs `clients` to sign in');
    await client.signIn(member);
    if (!selectors.getSession(client.state()).token) throw new Error(`${member} could not sign in`);
  }
  for (const action of after) store.dispatch(action);
  // The loads of an earlier test's member would be sent for this one.
  mountedLoads.clear();
  reloadUncoveredScenes(store);

  const target = { scene, params: { transition: 'fadeSlide', ...params } } as SceneTarget;
  store.dispatch(actions.app.navigation.navigateTo(target));
  await render(
    <Provider store={store}>
      <Stack from={getActiveFlowRoot(client.state().navigation).flowScene.index} />
    </Provider>,
  );
  return {
    ...client,
    /** Dispatches an action while the scene is open. */
    dispatch: (action: UnknownAction) => act(() => void store.dispatch(action)),
    /** Works only with real timers. */
    settled: () => act(client.settled),
  };
}
