import { type ScrollViewProps, StyleSheet, View, type ViewStyle } from 'react-native';
import type { Pages, Snapping } from './snapping';

/**
 * A browser snaps to elements, not to intervals. Every page has a mark of its own, since far pages aren't drawn;
 * `platform/gestures` reads the width to turn pages for a mouse.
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
