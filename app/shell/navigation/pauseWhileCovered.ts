import type { ReactReduxContextValue } from 'react-redux';
import { mountedLoads } from '../../actions/mountedLoads';
import { isOnTop } from '../../hooks/useIsFocused';
import { getActiveFlowRoot } from '../../model/navigation/navigationState';
import { selectors } from '../../selectors/selectors';
import type { RootState } from '../../store/types';
import { freezeWhileLeaving } from './freezeWhileLeaving';

const { getProgress } = selectors.app;

type ReduxContext = ReactReduxContextValue<RootState>;

/** True while the member swipes back. The scene below is then visible, but the store changes only after the swipe. */
let isSwiping = false;
const sceneNotifiers = new Set<() => void>();

export function setSwiping(isInProgress: boolean) {
  isSwiping = isInProgress;
  if (isSwiping) for (const notify of sceneNotifiers) notify();
}

const isBelowTop = ({ navigation }: RootState, key: string) =>
  getActiveFlowRoot(navigation).flowScene.routes.at(-2)?.key === key;

/**
 * Whether the scene is waiting for a reply on which its further requests may depend. Loads without progress, the lists of
 * `usePages` and the loads of `useLoadOnce` don't count.
 */
const isLoading = (state: RootState, key: string) =>
  [...mountedLoads].some(
    ({ scene, getLoads }) => scene === key && getLoads().some((load) => getProgress(state, load).isRunning),
  );

/**
 * The store's context for the components of one scene. While another scene covers it, they get no updates, and so don't
 * re-render; they get them all at once when the scene is about to be uncovered. The components stay mounted. The scene keeps
 * updating while its own loads show progress, because further requests may depend on their replies.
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
    // One last update when the scene is covered, so that it hides its dialogs and releases the back button.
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
