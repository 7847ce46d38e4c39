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
export function keepWhileLeaving(getState: () => RootState, key: string) {
  let shown: RootState | undefined;
  let leaving: RootState | undefined;
  let isSettling = false;

  /** To be told of each change while the scene is on top, and of what covers it. Those that come in one go count as one. */
  function note() {
    if (isSettling) return;
    isSettling = true;
    setTimeout(() => {
      isSettling = false;
      const state = getState();
      if (isOpen(state, key)) shown = isOnTop(state, key) ? state : undefined;
    });
  }

  function getShownState() {
    const state = getState();
    if (!shown || isOpen(state, key)) return state;
    const { navigation } = state;
    if (leaving?.navigation !== navigation) leaving = { ...shown, navigation };
    return leaving;
  }
  return { note, getShownState };
}
