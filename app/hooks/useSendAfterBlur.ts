import { useRef } from 'react';
import type { TextInput } from 'react-native';
import { dismissKeyboard } from '../platform/keyboard';

/** In ms. The text is sent after this time even if the field hasn't reported that it has lost the focus. */
const MAX_CLOSING_TIME = 1000;

/**
 * An iPhone corrects the last word of a text while its keyboard closes. So `press` closes the keyboard, and `send` runs once
 * the field has lost the focus. Without the focus, `send` runs at once.
 *
 *     const { press, field } = useSendAfterBlur(send);
 *     <MessageField {...field} … />
 *     <Button text="Send" onPress={press} />
 */
export function useSendAfterBlur(send: () => void) {
  const ref = useRef<TextInput>(null);
  const latestSend = useRef(send);
  latestSend.current = send;
  /** Defined from the press until `send` runs. */
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  function sendIn(delay: number) {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      timer.current = undefined;
      latestSend.current();
    }, delay);
  }

  function press() {
    if (timer.current) return;
    if (!ref.current?.isFocused()) return send();
    sendIn(MAX_CLOSING_TIME);
    dismissKeyboard();
  }

  // The correction and the blur are reported together. The timer lets React render the corrected text first.
  const onBlur = () => timer.current && sendIn(0);

  return { press, field: { ref, onBlur } };
}
