import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore, type UnknownAction } from 'redux';
import type { SceneRoute } from '../model/navigation/navigationState';
import { backButton } from '../platform/backButton';
import { useBackPress } from './useBackPress';
import { useIsFocused } from './useIsFocused';
import { RouteContext } from './useRoute';

const own = { key: 'own', routeName: 'Conversation', params: {} } as SceneRoute;
const twin = { ...own, key: 'twin' };

test('a scene handles the back button only while it is on top and its handler is enabled, with the latest handler', async () => {
  const store = createStore((_: unknown, { routes = [own] }: UnknownAction) => ({
    navigation: { index: 0, routes: [{ routes }] },
  }));
  const stack = (...routes: SceneRoute[]) => act(() => void store.dispatch({ type: 'stack', routes }));
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>
      <RouteContext value={own}>{children}</RouteContext>
    </Provider>
  );
  const handledBy: string[] = [];
  const { result, rerender } = await renderHook(
    ({ name, enabled }: { name: string; enabled: boolean }) => {
      useBackPress(() => handledBy.push(name), enabled);
      return useIsFocused();
    },
    { wrapper, initialProps: { name: 'first', enabled: true } },
  );

  await rerender({ name: 'second', enabled: true });
  expect([result.current, backButton.press()]).toEqual([true, true]);
  await stack(own, twin);
  expect([result.current, backButton.press()]).toEqual([false, false]);
  await stack(own);
  expect([result.current, backButton.press()]).toEqual([true, true]);
  await rerender({ name: 'third', enabled: false });
  expect(backButton.press()).toBe(false);
  expect(handledBy).toEqual(['second', 'second']);
});
