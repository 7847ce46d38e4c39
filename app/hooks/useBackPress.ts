import { useEffect, useEffectEvent } from 'react';
import { backButton } from '../platform/backButton';
import type { BackPressHandler } from '../platform/backButton/types';
import { useAppSelector } from './useAppSelector';
import { isOnTop } from './useIsFocused';
import { useRoute } from './useRoute';

let isHandlingPress = false;
/** Defined while presses are ignored. */
let ignoreTimer: ReturnType<typeof setTimeout> | undefined;

/** In ms. Several short timers, so that the time in which a slow phone is busy rendering the page below doesn't count. */
const TIMER_STEP = 50;

function ignoreFor(time: number) {
  ignoreTimer = time > 0 ? setTimeout(() => ignoreFor(time - TIMER_STEP), TIMER_STEP) : undefined;
}

/**
 * Ignores the back button for `time` ms. The shell calls this when a page has closed, because a press at that moment was meant
 * for the closed page. If the back button itself has closed the page, further presses count at once.
 */
export function ignoreBackButton(time: number): void {
  if (isHandlingPress) return;
  clearTimeout(ignoreTimer);
  ignoreFor(time);
}

/** Calls `handle` for each press of the back button that isn't ignored. Scenes and their navigator use this. */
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
 * Handles Android's back button, the browser's, and VoiceOver's gesture for "back" while the scene is on screen: `onPress` runs
 * instead of going back. `useBackPress(closeMenu, isMenuOpen)`.
 */
export function useBackPress(onPress: () => void, enabled = true) {
  const { key } = useRoute();
  // One selector for both, so that a scene whose handler is disabled isn't re-rendered when it is covered.
  const isListening = useAppSelector((state) => enabled && isOnTop(state, key));
  const press = useEffectEvent(() => {
    onPress();
    return true;
  });
  useEffect(() => (isListening ? listenForBack(() => press()) : undefined), [isListening]);
}
