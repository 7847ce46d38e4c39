import { isOnTop } from '../../hooks/useIsFocused';
import { getActiveFlowRoot } from '../../model/navigation/navigationState';
import type { RootState } from '../../store/types';

const isOpen = ({ navigation }: RootState, key: string) =>
  getActiveFlowRoot(navigation).flowScene.routes.some((route) => route.key === key);

/**
 * The store's state as one scene sees it. While the scene animates out, its state is frozen: closing a scene often deletes its
 * record or draft first, and a disabled button would look active again. Only the navigation stays current, so that the scene
 * releases the back button.
 */
export function freezeWhileLeaving(getState: () => RootState, key: string) {
  let lastShown: RootState | undefined;
  let frozen: RootState | undefined;
  let isScheduled = false;

  /**
   * Call this for every change of the store while the scene is on top, and when it is covered. Changes within the same tick are
   * recorded together.
   */
  function recordState() {
    if (isScheduled) return;
    isScheduled = true;
    setTimeout(() => {
      isScheduled = false;
      const state = getState();
      if (isOpen(state, key)) lastShown = isOnTop(state, key) ? state : undefined;
    });
  }

  function getShownState() {
    const state = getState();
    if (!lastShown || isOpen(state, key)) return state;
    const { navigation } = state;
    if (frozen?.navigation !== navigation) frozen = { ...lastShown, navigation };
    return frozen;
  }
  return { recordState, getShownState };
}
