import {
  type Insets,
  Platform,
  StyleSheet,
  TouchableOpacity,
  type TouchableOpacityProps,
  View,
} from 'react-native';
import { texts } from '../texts/texts';

/** The least size of what a finger has to hit. */
const TOUCH_AREA = 44;

const lacking = (size = TOUCH_AREA) => Math.max(0, TOUCH_AREA - size) / 2;

/** The `hitSlop` that gives something of this size a touch area large enough for a finger. */
export function hitSlopFor({ width, height }: { width?: number; height?: number }): Insets {
  return { top: lacking(height), bottom: lacking(height), left: lacking(width), right: lacking(width) };
}

/** On a phone `role` is dropped without a word: say `accessibilityRole`. */
export type TouchableProps = Omit<TouchableOpacityProps, 'hitSlop' | 'role'> & { hitSlop?: Insets };

/**
 * A `TouchableOpacity` whose `hitSlop` holds in a browser too, and which lets no press through while it is disabled. The
 * area ends at the edge of a box that scrolls or hides its overflow, and what is drawn later lies over it.
 */
export function Touchable({ children, ...props }: TouchableProps) {
  const { top = 0, bottom = 0, left = 0, right = 0 } = props.hitSlop ?? {};
  // Without a label Android would say "busy" in place of all that stands here, also when it no longer is.
  const isBusyInWords = Platform.OS === 'android' && !props['aria-label'] && props['aria-busy'];
  return (
    <TouchableOpacity {...props} aria-busy={isBusyInWords ? undefined : props['aria-busy']}>
      {Platform.OS === 'web' && (props.hitSlop || props.disabled) && (
        <View style={[styles.slop, { top: -top, bottom: -bottom, left: -left, right: -right }]} />
      )}
      {children}
      {isBusyInWords && <View aria-label={texts.label.busy} collapsable={false} style={styles.slop} />}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({ slop: { position: 'absolute' } });
