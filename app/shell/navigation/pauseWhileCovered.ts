import type { ReactReduxContextValue } from 'react-redux';
import { mountedLoads } from '../../actions/mountedLoads';
import { isOnTop } from '../../hooks/useIsFocused';
import { getActiveFlowRoot } from '../../model/navigation/navigationState';
import { selectors } from '../../selectors/selectors';
import type { RootState } from '../../store/types';
import { freezeWhileLeaving } from './freezeWhileLeaving';

const { getProgress } = selectors.app;

type ReduxContext = ReactReduxContextValue<RootState>;

/** A swipe uncovers the scene below the top one, which the store learns only when the swipe has succeeded. */
let isSwiping = false;
const sceneNotifiers = new Set<() => void>();

export function setSwiping(isInProgress: boolean) {
  isSwiping = isInProgress;
  if (isSwiping) for (const notify of sceneNotifiers) notify();
}

const isBelowTop = ({ navigation }: RootState, key: string) =>
  getActiveFlowRoot(navigation).flowScene.routes.at(-2)?.key === key;

/** Lists and the home screen, which lead on to nothing, can wait. */
const isLoading = (state: RootState, key: string) =>
  [...mountedLoads].some(
    ({ scene, staleAfter, getLoads }) =>
      scene === key && !staleAfter && getLoads().some((load) => getProgress(state, load).isRunning),
  );

/**
 * The store as the components of one scene hear it. While another scene covers theirs they hear nothing, and so aren't
 * drawn again; they catch up in one go when it is about to be uncovered. Their effects and places stay as they are. A
 * covered scene still finishes its own loads, whose answers may lead to further ones.
 */
export function pauseWhileCovered(
  { store, subscription, ...others }: ReduxContext,
  key: string,
): ReduxContext {
  const listeners = new Set<() => void>();
  const { recordState, getShownState } = freezeWhileLeaving(store.getState, key);
  let wasUpdating = true;
  let unsubscribe: (() => void) | undefined;

  function notifyScene() {
    const state = store.getState();
    const isUpdating = isOnTop(state, key) || (isSwiping && isBelowTop(state, key)) || isLoading(state, key);
    if (isUpdating || wasUpdating) recordState();
    // Who falls asleep hears of what covers it: it hides its dialogs, and lets go of the back button.
    if (isUpdating || wasUpdating) for (const listener of [...listeners]) listener();
    wasUpdating = isUpdating;
  }

  function addNestedSub(listener: () => void) {
    if (!unsubscribe) {
      unsubscribe = subscription.addNestedSub(notifyScene);
      sceneNotifiers.add(notifyScene);
    }
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
      if (listeners.size > 0) return;
      unsubscribe?.();
      unsubscribe = undefined;
      sceneNotifiers.delete(notifyScene);
    };
  }
  return {
    ...others,
    store: { ...store, getState: getShownState },
    subscription: { ...subscription, addNestedSub },
  };
}
