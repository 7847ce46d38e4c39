import { useEffect, useEffectEvent } from 'react';
import { backButton } from '../platform/backButton';
import { useAppSelector } from './useAppSelector';
import { isOnTop } from './useIsFocused';
import { useRoute } from './useRoute';

/**
 * Takes Android's back button, or the browser's, while the caller's scene is on screen: `onPress` runs in place of
 * going back. `useBackPress(closeMenu, isMenuOpen)`.
 */
export function useBackPress(onPress: () => void, enabled = true) {
  const { key } = useRoute();
  // One answer for both, so that being covered doesn't redraw a scene that isn't listening.
  const listens = useAppSelector((state) => enabled && isOnTop(state, key));
  const press = useEffectEvent(() => {
    onPress();
    return true;
  });
  useEffect(() => (listens ? backButton.listen(() => press()) : undefined), [listens]);
}
