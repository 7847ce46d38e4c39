import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { Size } from '../design/tokens';
import { useKeyboardHeight } from '../hooks/useKeyboardHeight';

export type KeyboardSpacerProps = {
  /** Keeps the bottom inset free while there is no keyboard. */
  safeArea?: boolean;
  testID?: string;
};

/**
 * An empty view that grows to the keyboard's height. As the last child of a column that reaches the bottom of the
 * screen, it lifts the rest: `<List /><MessageBox /><KeyboardSpacer safeArea />`. Don't use it inside a `KeyboardView`,
 * which lifts its content too.
 */
export function KeyboardSpacer({ safeArea, testID }: KeyboardSpacerProps) {
  const toValue = Math.max(useKeyboardHeight(), safeArea ? Size.SafeArea.Bottom : 0);
  const [height] = useState(() => new Animated.Value(toValue));
  useEffect(() => {
    // Without clamping, the spring would overshoot to a negative height when the keyboard closes.
    const spring = Animated.spring(height, { toValue, overshootClamping: true, useNativeDriver: false });
    spring.start();
    return () => spring.stop();
  }, [height, toValue]);
  return <Animated.View style={{ height }} testID={testID} />;
}
