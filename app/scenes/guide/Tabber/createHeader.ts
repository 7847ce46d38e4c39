import { Animated } from 'react-native';
import { type HeaderHeights, heightAfterScroll, type Position } from './scrollRules';

/**
 * The height of the header, which every section changes by scrolling. It is an animated value, so a change re-renders
 * nothing.
 */
export function createHeader(heights: HeaderHeights) {
  const height = new Animated.Value(heights.max);
  let current = heights.max;
  return {
    ...heights,
    height,
    isCollapsed: () => current === heights.min,
    follow(delta: number, at: Position) {
      current = heightAfterScroll(current, delta, at, heights);
      height.setValue(current);
    },
    expand() {
      if (current === heights.max) return;
      Animated.timing(height, { toValue: heights.max, duration: 250, useNativeDriver: false }).start();
      current = heights.max;
    },
  };
}

export type Header = ReturnType<typeof createHeader>;
