import { act, configure, render } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { View } from 'react-native';
import { Provider } from 'react-redux';
import type { UnknownAction } from 'redux';
import { actions } from '../actions/actions';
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
  /** From `clientsForTests()`: the workflows run, against its sandbox. Without it the store stands alone. */
  clients?: ReturnType<typeof clientsForTests>;
  /** The e-mail address of the member of that sandbox who has signed in. */
  member?: string;
  /** What has happened before the scene opens, such as `success(settings.account.load, account)`. */
  after?: readonly UnknownAction[];
};

/** The scenes from one position of the stack upwards, without their transitions; the covered ones are hidden. */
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

/** For `findBy…`, in ms: a busy computer takes its time. By a stopped clock what comes late must still be noticed. */
const findTimeout = () => ('clock' in setTimeout ? 1_000 : 10_000);

/**
 * Opens a scene over the real store and draws it, and later whatever it opens; the scenes beneath are not drawn. It
 * gives the client, and doesn't wait for what the scene loads: `await screen.findByText(…)` or `await app.settled()`.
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
    /** Something happens while the scene is open. */
    dispatch: (action: UnknownAction) => act(() => void store.dispatch(action)),
    /** Needs the real clock. */
    settled: () => act(client.settled),
  };
}
