import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore, type UnknownAction } from 'redux';
import type { SceneRoute } from '../model/navigation/navigationState';
import { backButton } from '../platform/backButton';
import type { BackPressHandler } from '../platform/backButton/types';
import { useBackPress } from './useBackPress';
import { useIsFocused } from './useIsFocused';
import { RouteContext } from './useRoute';

const own = { key: 'own', routeName: 'Conversation', params: {} } as SceneRoute;
const twin = { ...own, key: 'twin' };

test('a scene hears the back button only while it is on top and asks for it, with its latest handler', async () => {
  const handlers = new Set<BackPressHandler>();
  jest.spyOn(backButton, 'listen').mockImplementation((handler) => {
    handlers.add(handler);
    return () => handlers.delete(handler);
  });
  const isTaken = () => [...handlers].some((handle) => handle());
  const store = createStore((_: unknown, { routes = [own] }: UnknownAction) => ({
    navigation: { index: 0, routes: [{ routes }] },
  }));
  const stack = (...routes: SceneRoute[]) => act(() => void store.dispatch({ type: 'stack', routes }));
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>
      <RouteContext value={own}>{children}</RouteContext>
    </Provider>
  );
  const heard: string[] = [];
  const { result, rerender } = await renderHook(
    ({ name, enabled }: { name: string; enabled: boolean }) => {
      useBackPress(() => heard.push(name), enabled);
      return useIsFocused();
    },
    { wrapper, initialProps: { name: 'first', enabled: true } },
  );

  await rerender({ name: 'second', enabled: true });
  expect([result.current, isTaken()]).toEqual([true, true]);
  await stack(own, twin);
  expect([result.current, isTaken()]).toEqual([false, false]);
  await stack(own);
  expect([result.current, isTaken()]).toEqual([true, true]);
  await rerender({ name: 'third', enabled: false });
  expect(isTaken()).toBe(false);
  expect(heard).toEqual(['second', 'second']);
});
