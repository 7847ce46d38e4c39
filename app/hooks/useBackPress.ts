import { useEffect, useEffectEvent } from 'react';
import { backButton } from '../platform/backButton';
import type { BackPressHandler } from '../platform/backButton/types';
import { useAppSelector } from './useAppSelector';
import { isOnTop } from './useIsFocused';
import { useRoute } from './useRoute';

let isHandlingPress = false;
/** Set as long as presses are held. */
let ignoreTimer: ReturnType<typeof setTimeout> | undefined;

/** In ms. Counted piece by piece, the time stands still while a slow phone draws what lies below. */
const TIMER_STEP = 50;

function ignoreFor(time: number) {
  ignoreTimer = time > 0 ? setTimeout(() => ignoreFor(time - TIMER_STEP), TIMER_STEP) : undefined;
}

/**
 * For the shell, when a page has closed: a press that comes within the `time`, in ms, was meant for that page, and does
 * nothing more. Whoever has closed it with this very button goes on as quickly as they like.
 */
export function ignoreBackButton(time: number): void {
  if (isHandlingPress) return;
  clearTimeout(ignoreTimer);
  ignoreFor(time);
}

/** The back button as scenes and their navigator hear it. */
export const listenForBack = (handle: BackPressHandler) =>
  backButton.listen(() => {
    if (ignoreTimer) return true;
    isHandlingPress = true;
    try {
      return handle();
    } finally {
      isHandlingPress = false;
    }
  });

/**
 * Takes Android's back button, or the browser's, while the caller's scene is on screen: `onPress` runs in place of
 * going back. `useBackPress(closeMenu, isMenuOpen)`.
 */
export function useBackPress(onPress: () => void, enabled = true) {
  const { key } = useRoute();
  // One answer for both, so that being covered doesn't redraw a scene that isn't listening.
  const isListening = useAppSelector((state) => enabled && isOnTop(state, key));
  const press = useEffectEvent(() => {
    onPress();
    return true;
  });
  useEffect(() => (isListening ? listenForBack(() => press()) : undefined), [isListening]);
}
