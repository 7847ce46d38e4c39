import { type ScrollViewProps, StyleSheet, View, type ViewStyle } from 'react-native';
import type { Pages, Snapping } from './snapping';

/**
 * Browsers snap to elements, not to intervals. Each page has an empty element to snap to, because distant pages aren't
 * rendered. `platform/gestures` reads `pageWidth` to turn pages when a mouse drags.
 */
export const snapping = ({ count, pageWidth, oneAtATime }: Pages): Snapping => ({
  props: { style: styles.scroller, dataSet: { pageWidth } } as ScrollViewProps,
  snapPoints: Array.from({ length: count }, (_, page) => page * pageWidth).map((left) => (
    <View key={left} style={[styles.mark, oneAtATime && styles.stop, { left }]} />
  )),
});

const styles = StyleSheet.create({
  scroller: { scrollSnapType: 'x mandatory' } as ViewStyle,
  mark: { position: 'absolute', width: 1, height: 1, scrollSnapAlign: 'start' } as ViewStyle,
  stop: { scrollSnapStop: 'always' } as ViewStyle,
});
