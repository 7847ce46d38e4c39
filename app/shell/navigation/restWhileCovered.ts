import type { ReactReduxContextValue } from 'react-redux';
import { isOnTop } from '../../hooks/useIsFocused';
import { isSceneLoading } from '../../hooks/useLoad';
import { selectors } from '../../selectors/selectors';
import type { RootState } from '../../store/types';
import { keepWhileLeaving } from './keepWhileLeaving';

type ReduxContext = ReactReduxContextValue<RootState>;

/** The scene that a swipe is uncovering, which the store learns only when the swipe has succeeded. */
let peeked: string | undefined;
const wakers = new Map<string, () => void>();

export function peekAt(scene: { key: string } | undefined) {
  peeked = scene?.key;
  if (peeked) wakers.get(peeked)?.();
}

/**
 * The store as the components of one scene hear it. While another scene covers theirs they hear nothing, and so aren't
 * drawn again; they catch up in one go when it is about to be uncovered. Their effects and places stay as they are. A
 * covered scene still finishes its own loads, whose answers may lead to further ones, and learns when the network comes
 * and goes, since some load again then.
 */
export function restWhileCovered(
  { store, subscription, ...others }: ReduxContext,
  key: string,
): ReduxContext {
  const listeners = new Set<() => void>();
  const { note, getShownState } = keepWhileLeaving(store.getState, key);
  let wasAwake = true;
  let wasConnected = true;
  let leave: (() => void) | undefined;

  function hear() {
    const state = store.getState();
    const isConnected = selectors.app.isConnected(state);
    const isAwake = isOnTop(state, key) || peeked === key || isSceneLoading(key);
    if (isAwake || wasAwake) note();
    // Who falls asleep hears of what covers it: it hides its dialogs, and lets go of the back button.
    if (isAwake || wasAwake || isConnected !== wasConnected)
      for (const listener of [...listeners]) listener();
    wasAwake = isAwake;
    wasConnected = isConnected;
  }

  function addNestedSub(listener: () => void) {
    if (!leave) {
      leave = subscription.addNestedSub(hear);
      wakers.set(key, hear);
    }
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
      if (listeners.size > 0) return;
      leave?.();
      leave = undefined;
      wakers.delete(key);
    };
  }
  return {
    ...others,
    store: { ...store, getState: getShownState },
    subscription: { ...subscription, addNestedSub },
  };
}
