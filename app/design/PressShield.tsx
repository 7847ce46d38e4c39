import { useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

/** The longest time between the two taps of a double tap, in ms. */
const DOUBLE_TAP_TIME = 300;

type Props = {
  /** How long presses are blocked, in ms; by default as long as a double tap may take. */
  time?: number;
  /** Position and size; covers the parent by default. */
  style?: StyleProp<ViewStyle>;
};

/**
 * Blocks presses for a moment, so that the second tap of a double tap doesn't hit what has just appeared at the same
 * place. To block again, change its `key`. Keyboards and screen readers aren't blocked.
 */
export function PressShield({ time = DOUBLE_TAP_TIME, style = StyleSheet.absoluteFill }: Props) {
  const [isOver, setOver] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setOver(true), time);
    return () => clearTimeout(timer);
  }, [time]);
  return isOver ? null : <View collapsable={false} style={style} testID="PressShield" />;
}
