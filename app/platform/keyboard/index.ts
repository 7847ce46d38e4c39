import { Keyboard, type KeyboardEventName, type KeyboardMetrics } from 'react-native';
import { device } from '../device';
import type { OnScreenKeyboard } from './types';

export const dismissKeyboard = (): void => Keyboard.dismiss();

/** The height that Android reports leaves out the navigation bar, but the app also renders behind that bar. */
const heightOf = (metrics?: KeyboardMetrics) =>
  metrics ? metrics.height + (device.os === 'android' ? device.insets.bottom : 0) : 0;

/**
 * Only iOS has the "will" events. It needs the "did" events too, for listeners that are added while the keyboard is moving.
 */
const SHOW_EVENTS: KeyboardEventName[] = ['keyboardWillShow', 'keyboardDidShow'];
const HIDE_EVENTS: KeyboardEventName[] = ['keyboardWillHide', 'keyboardDidHide'];

export const keyboard: OnScreenKeyboard = {
  getHeight: () => heightOf(Keyboard.metrics()),

  listen(listener) {
    const subscriptions = [
      ...SHOW_EVENTS.map((name) =>
        Keyboard.addListener(name, (event) => listener(heightOf(event.endCoordinates))),
      ),
      ...HIDE_EVENTS.map((name) => Keyboard.addListener(name, () => listener(0))),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  },
};
