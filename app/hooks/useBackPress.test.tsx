import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { BackHandler } from 'react-native';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore, type UnknownAction } from 'redux';
import type { SceneRoute } from '../model/navigation/navigationState';
import { useBackPress } from './useBackPress';
import { useIsFocused } from './useIsFocused';
import { RouteContext } from './useRoute';

const own = { key: 'own', routeName: 'Conversation', params: {} } as SceneRoute;
const twin = { ...own, key: 'twin' };

test('a scene hears the back button only while it is on top and asks for it, with its latest handler', async () => {
  const handlers = new Set<Parameters<typeof BackHandler.addEventListener>[1]>();
  jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_event, handler) => {
    handlers.add(handler);
    return { remove: () => void handlers.delete(handler) };
  });
  const isTaken = () => [...handlers].some((handle) => handle({ type: 'hardwareBackPress' } as never));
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
