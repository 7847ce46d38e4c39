import { useEffect, useMemo, useState } from 'react';
import { Animated } from 'react-native';
import { interpolateOffset, withNativeOffset } from '../design/scrolling/scrolling';
import { Palette } from '../design/tokens';

type Offsets = readonly [from: number, to: number];

const CLEAR_WHITE = 'rgba(255, 255, 255, 0)';

/**
 * A header that shrinks from one height to the other as its content scrolls. The scene hands `scrollY` to its
 * container; a header that is handed the container's offset passes that as `parentScrollY`.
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
      /** A size, place or colour that changes over the collapse, or over the offsets given, and stays outside them. */
      interpolate,
      /** The same for opacities and transforms, without lag. The two must not meet in the style of one element. */
      interpolateNative: (from: number, to: number, offsets: Offsets = [0, distance]) =>
        interpolateOffset(scrollY, offsets, [from, to]),
      height: interpolate(maxSize, minSize),
      /** Clear until the header has collapsed, then white. */
      background: interpolate(CLEAR_WHITE, Palette.Utility.White.color(), [distance - 0.01, distance]),
    };
  }, [scrollY, maxSize, minSize]);
}

/** Whether the content has scrolled as far as `offset`. The caller is drawn again only when the answer changes. */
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
