import { Keyboard, type KeyboardEventName, type KeyboardMetrics } from 'react-native';
import { device } from '../device';
import type { OnScreenKeyboard } from './types';

export const dismissKeyboard = (): void => Keyboard.dismiss();

/** Android leaves out its own navigation bar, under which the app draws as well. */
const heightOf = (metrics?: KeyboardMetrics) =>
  metrics ? metrics.height + (device.os === 'android' ? device.insets.bottom : 0) : 0;

/** Only iOS tells beforehand. Whoever began to listen while its keyboard moved needs the later event too. */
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
