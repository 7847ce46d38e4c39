import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore, type UnknownAction } from 'redux';
import { actions, settings } from '../actions/actions';
import type { RootState } from '../store/types';
import { outcome, reduceActions, stateAfter } from '../testing/stateAfter';
import { useFavourite } from './useFavourite';

test.each([
  ['owner', 'sitter'],
  ['sitter', 'owner'],
] as const)(
  "a press of the %s's heart adds or removes the favourite, depending on what the store has",
  async (side, otherSide) => {
    let last: UnknownAction | undefined;
    const store = createStore((state: RootState = stateAfter(), action: UnknownAction) => {
      last = action;
      return reduceActions(state, action);
    });
    const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
    const { result } = await renderHook(() => useFavourite(side, '7'), { wrapper });
    const added = (by: typeof side) =>
      act(() => void store.dispatch(outcome(settings[by].createFavourite, 'SUCCESS', { id: '7' })));
    const heart = { data: { id: '7' } };

    await added(otherSide);
    await act(() => result.current.toggleFavourite());
    expect(last).toEqual(actions.api[side].createFavourite(heart));
    expect(result.current.isFavourite).toBe(false);

    await added(side);
    expect(result.current.isFavourite).toBe(true);
    await act(() => result.current.toggleFavourite());
    expect(last).toEqual(actions.api[side].removeFavourite(heart));
  },
);
