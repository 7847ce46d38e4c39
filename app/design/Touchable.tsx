import {
  type Insets,
  Platform,
  StyleSheet,
  TouchableOpacity,
  type TouchableOpacityProps,
  View,
} from 'react-native';
import { texts } from '../texts/texts';

/** The smallest width and height of a touch area, in points. */
const TOUCH_AREA = 44;

const slopFor = (size = TOUCH_AREA) => Math.max(0, TOUCH_AREA - size) / 2;

/** The `hitSlop` that gives an element of this size a touch area large enough for a finger. */
export function hitSlopFor({ width, height }: { width?: number; height?: number }): Insets {
  return { top: slopFor(height), bottom: slopFor(height), left: slopFor(width), right: slopFor(width) };
}

/** Phones ignore `role` here, so it is left out: use `accessibilityRole`. */
export type TouchableProps = Omit<TouchableOpacityProps, 'hitSlop' | 'role'> & { hitSlop?: Insets };

/**
 * A `TouchableOpacity` whose `hitSlop` also works in browsers. While it is disabled, presses don't reach the
 * element below it. The touch area ends at the edge of a parent that scrolls or hides its overflow, and elements
 * rendered later cover it.
 */
export function Touchable({ children, ...props }: TouchableProps) {
  const { top = 0, bottom = 0, left = 0, right = 0 } = props.hitSlop ?? {};
  // Without an `aria-label`, `aria-busy` makes Android say "busy" instead of the text, even after loading has ended.
  // Instead, a hidden view says "busy" in addition to the text.
  const needsBusyLabel = Platform.OS === 'android' && !props['aria-label'] && props['aria-busy'];
  return (
    <TouchableOpacity {...props} aria-busy={needsBusyLabel ? undefined : props['aria-busy']}>
      {Platform.OS === 'web' && (props.hitSlop || props.disabled) && (
        <View style={[styles.slop, { top: -top, bottom: -bottom, left: -left, right: -right }]} />
      )}
      {children}
      {needsBusyLabel && <View aria-label={texts.label.busy} collapsable={false} style={styles.slop} />}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({ slop: { position: 'absolute' } });
