import { useEffect, useMemo, useState } from 'react';
import { Animated } from 'react-native';
import { interpolateOffset, withNativeOffset } from '../design/scrolling/scrolling';
import { Palette } from '../design/tokens';

type Offsets = readonly [from: number, to: number];

const CLEAR_WHITE = 'rgba(255, 255, 255, 0)';

/**
 * For a header that shrinks from `maxSize` to `minSize` as its content scrolls. Pass `scrollY` to the scroll container. A
 * header that gets the container's offset as a prop passes it in as `parentScrollY`.
 *
 *     const { scrollY, distance, height, background, interpolateNative } = useCollapse(HEADER_MAX_SIZE, HEADER_MIN_SIZE);
 *     const fading = { opacity: interpolateNative(1, 0, [0, distance / 2]) };
 */
export function useCollapse(maxSize: number, minSize: number, parentScrollY?: Animated.Value) {
  const [ownScrollY] = useState(() => withNativeOffset(new Animated.Value(0)));
  const scrollY = parentScrollY ?? ownScrollY;
  return useMemo(() => {
    const distance = maxSize - minSize;
    const interpolate = <Value extends number | string>(
      from: Value,
      to: Value,
      offsets: Offsets = [0, distance],
    ) =>
      scrollY.interpolate<Value>({
        inputRange: [...offsets],
        outputRange: [from, to] as number[] | string[],
        extrapolate: 'clamp',
      });
    return {
      scrollY,
      /** How far the content scrolls until the header has collapsed. */
      distance,
      /** A size, position or colour that changes while the header collapses, or between the given offsets. */
      interpolate,
      /** The same for opacities and transforms, on the native driver. Don't use both in the style of one element. */
      interpolateNative: (from: number, to: number, offsets: Offsets = [0, distance]) =>
        interpolateOffset(scrollY, offsets, [from, to]),
      height: interpolate(maxSize, minSize),
      /** Transparent until the header has collapsed, then white. */
      background: interpolate(CLEAR_WHITE, Palette.Utility.White.color(), [distance - 0.01, distance]),
    };
  }, [scrollY, maxSize, minSize]);
}

/** Whether the content has scrolled to `offset`. Re-renders only when that changes. */
export function useScrolledTo(scrollY: Animated.Value, offset: number) {
  const [isReached, setReached] = useState(false);
  useEffect(() => {
    let last: boolean | undefined;
    const listener = scrollY.addListener(({ value }) => {
      if (last === value >= offset) return;
      last = value >= offset;
      setReached(last);
    });
    return () => scrollY.removeListener(listener);
  }, [scrollY, offset]);
  return isReached;
}
