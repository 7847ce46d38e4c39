import 'react-native-gesture-handler/jestSetup';
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';
import { actions } from '../../actions/actions';
import type { SceneProps } from '../../scenes/lazyScene';
import { createRootReducer } from '../../store/root';
import { AppNavigator } from './AppNavigator';
import { navigationReducer } from './navigationReducer';

const mockScene = ({ navigation }: SceneProps) => <Text>{navigation.state.routeName}</Text>;
jest.mock('./scenes', () => ({ scenes: new Proxy({}, { get: () => () => mockScene }) }));

const { navigate, modal, navigateReset, reset, back } = actions.app.navigation;

test('every change of the stack leaves just its own scenes drawn', async () => {
  jest.useFakeTimers();
  const store = createStore(createRootReducer({ navigation: navigationReducer }, true));
  store.dispatch(navigate({ scene: 'AppPartialRoot' }));
  await render(
    <Provider store={store}>
      <AppNavigator />
    </Provider>,
  );
  const after = async (action: Parameters<typeof store.dispatch>[0]) => {
    await act(async () => {
      store.dispatch(action);
      await jest.advanceTimersByTimeAsync(600);
    });
    return screen.queryAllByText(/./, { includeHiddenElements: true }).map(({ children }) => children.join());
  };

  expect(await after(navigate({ scene: 'Listings' }))).toEqual(['Search', 'Listings']);
  expect(await after(modal({ scene: 'Listing' }))).toEqual(['Search', 'Listings', 'Listing']);
  expect(await after(back())).toEqual(['Search', 'Listings']);
  const { index, routes } = store.getState().navigation;
  const { key } = routes[index].routes[1];
  expect(await after(navigateReset({ scene: 'Account', key }))).toEqual(['Search', 'Account']);
  expect(await after(reset('Favourites'))).toEqual(['Favourites']);
});
