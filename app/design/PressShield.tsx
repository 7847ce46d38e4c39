import { useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

/** What phones allow between two taps of a pair, in ms. */
const DOUBLE_TAP_TIME = 300;

type Props = {
  /** How long it stays, in ms: as long as the second tap of a pair may take unless given. */
  time?: number;
  /** Where it lies: over all of its parent unless given. */
  style?: StyleProp<ViewStyle>;
};

/**
 * Takes every press on what has just appeared, so that the second half of a double press doesn't hit what has come up
 * at the same spot; for another time, give it another `key`. It is a mere layer: the focus, the keys and screen readers
 * reach what lies under it from the start.
 */
export function PressShield({ time = DOUBLE_TAP_TIME, style = StyleSheet.absoluteFill }: Props) {
  const [isOver, setOver] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setOver(true), time);
    return () => clearTimeout(timer);
  }, [time]);
  return isOver ? null : <View collapsable={false} style={style} testID="PressShield" />;
}
