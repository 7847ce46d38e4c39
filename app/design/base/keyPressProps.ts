import { Platform } from 'react-native';

type KeyEvent = {
  key: string;
  repeat: boolean;
  target: unknown;
  currentTarget: unknown;
  preventDefault(): void;
};

/**
 * Properties for a touchable whose role answers to a key that the browser's touchables leave out: links lack
 * Enter; check boxes, radio buttons, switches and tabs lack the space bar.
 */
export function keyPressProps(key: 'Enter' | ' ', onPress: () => void): object {
  if (Platform.OS !== 'web') {
    return {};
  }
  return {
    // Not when the key comes up: it may have gone down elsewhere and brought the focus here.
    onKeyDownCapture(event: KeyEvent) {
      if (event.key !== key || event.target !== event.currentTarget) {
        return;
      }
      // The space bar would scroll the page.
      event.preventDefault();
      if (!event.repeat) {
        onPress();
      }
    },
  };
}

/** A keyboard scrolls only what can take the focus, and a page of plain text has nothing else that does. */
export const TAB_STOP = Platform.OS === 'web' ? ({ tabIndex: 0 } as const) : null;

const ARROWS: Record<string, number | undefined> = {
  ArrowLeft: -1,
  ArrowDown: -1,
  ArrowRight: 1,
  ArrowUp: 1,
};

/** Properties for the handle of a slider, which a browser's arrow keys move one step down or up. */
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
