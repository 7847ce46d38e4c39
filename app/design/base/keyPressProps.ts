import { Platform } from 'react-native';

type KeyEvent = {
  key: string;
  repeat: boolean;
  target: unknown;
  currentTarget: unknown;
  preventDefault(): void;
};

/**
 * Props for a touchable: in a browser `onPress` is also called when the touchable has the focus and the key is pressed. React
 * Native's touchables ignore Enter on links, and the space bar on check boxes, radio buttons, switches and tabs.
 */
export function keyPressProps(key: 'Enter' | ' ', onPress: () => void): object {
  if (Platform.OS !== 'web') {
    return {};
  }
  return {
    // Not on key up, because the key may have been pressed on another element and have moved the focus here.
    onKeyDownCapture(event: KeyEvent) {
      if (event.key !== key || event.target !== event.currentTarget) {
        return;
      }
      // Otherwise the space bar would scroll the page.
      event.preventDefault();
      if (!event.repeat) {
        onPress();
      }
    },
  };
}

/** Lets a scrolling element take the focus. Otherwise keys couldn't scroll a page that has nothing but text. */
export const TAB_STOP = Platform.OS === 'web' ? ({ tabIndex: 0 } as const) : null;

const ARROWS: Record<string, number | undefined> = {
  ArrowLeft: -1,
  ArrowDown: -1,
  ArrowRight: 1,
  ArrowUp: 1,
};

/** Props for the handle of a slider: in a browser the arrow keys move it by one step. */
export function arrowKeyProps(onStep: (by: number) => void): object {
  if (Platform.OS !== 'web') {
    return {};
  }
  return {
    tabIndex: 0,
    onKeyDown(event: KeyEvent) {
      const by = ARROWS[event.key];
      if (by) {
        event.preventDefault();
        onStep(by);
      }
    },
  };
}
