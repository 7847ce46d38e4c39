import { isOnTop } from '../../hooks/useIsFocused';
import { getActiveFlowRoot } from '../../model/navigation/navigationState';
import type { RootState } from '../../store/types';

const isOpen = ({ navigation }: RootState, key: string) =>
  getActiveFlowRoot(navigation).flowScene.routes.some((route) => route.key === key);

/**
 * The state as one scene draws it. While the scene moves out it stays as it was: what closes a scene often takes its record
 * or its draft away first, and a button would come to life again. The navigation alone is told as it is, so that the scene
 * lets go of the back button.
 */
export function freezeWhileLeaving(getState: () => RootState, key: string) {
  let lastShown: RootState | undefined;
  let frozen: RootState | undefined;
  let isScheduled = false;

  /** To be told of each change while the scene is on top, and of what covers it. Those that come in one go count as one. */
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
