import type { ReactReduxContextValue } from 'react-redux';
import { drawnParts } from '../../actions/drawnLoads';
import { isOnTop } from '../../hooks/useIsFocused';
import { getActiveFlowRoot } from '../../model/navigation/navigationState';
import { selectors } from '../../selectors/selectors';
import type { RootState } from '../../store/types';
import { keepWhileLeaving } from './keepWhileLeaving';

const { getProgress } = selectors.app;

type ReduxContext = ReactReduxContextValue<RootState>;

/** A swipe uncovers the scene below the top one, which the store learns only when the swipe has succeeded. */
let isSwiping = false;
const wakers = new Set<() => void>();

export function noteSwipe(isUnderWay: boolean) {
  isSwiping = isUnderWay;
  if (isSwiping) for (const wake of wakers) wake();
}

const isBelowTop = ({ navigation }: RootState, key: string) =>
  getActiveFlowRoot(navigation).flowScene.routes.at(-2)?.key === key;

/** Lists and the home screen, which lead on to nothing, can wait. */
const isLoading = (state: RootState, key: string) =>
  [...drawnParts].some(
    ({ scene, freshFor, getLoads }) =>
      scene === key && !freshFor && getLoads().some((load) => getProgress(state, load).isRunning),
  );

/**
 * The store as the components of one scene hear it. While another scene covers theirs they hear nothing, and so aren't
 * drawn again; they catch up in one go when it is about to be uncovered. Their effects and places stay as they are. A
 * covered scene still finishes its own loads, whose answers may lead to further ones.
 */
export function restWhileCovered(
  { store, subscription, ...others }: ReduxContext,
  key: string,
): ReduxContext {
  const listeners = new Set<() => void>();
  const { note, getShownState } = keepWhileLeaving(store.getState, key);
  let wasAwake = true;
  let leave: (() => void) | undefined;

  function hear() {
    const state = store.getState();
    const isAwake = isOnTop(state, key) || (isSwiping && isBelowTop(state, key)) || isLoading(state, key);
    if (isAwake || wasAwake) note();
    // Who falls asleep hears of what covers it: it hides its dialogs, and lets go of the back button.
    if (isAwake || wasAwake) for (const listener of [...listeners]) listener();
    wasAwake = isAwake;
  }

  function addNestedSub(listener: () => void) {
    if (!leave) {
      leave = subscription.addNestedSub(hear);
      wakers.add(hear);
    }
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
      if (listeners.size > 0) return;
      leave?.();
      leave = undefined;
      wakers.delete(hear);
    };
  }
  return {
    ...others,
    store: { ...store, getState: getShownState },
    subscription: { ...subscription, addNestedSub },
  };
}
