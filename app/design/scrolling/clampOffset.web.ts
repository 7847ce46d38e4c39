import { Animated } from 'react-native';

const clampedOffsets = new WeakMap<Animated.Value, Map<number, Animated.Value>>();

/**
 * Follows `offset`, but no further than `last`, because a browser redraws an animated element whenever its offset is
 * set, even if nothing changes on the screen.
 */
export function clampOffset(offset: Animated.Value, last: number) {
  const byLast = clampedOffsets.get(offset) ?? new Map<number, Animated.Value>();
  const clamped = byLast.get(last) ?? follow(offset, last);
  clampedOffsets.set(offset, byLast.set(last, clamped));
  return clamped;
}

function follow(offset: Animated.Value, last: number) {
  const clamped = new Animated.Value(0);
  let current = 0;
  function moveTo(value: number) {
    if (current === Math.min(value, last)) return;
    current = Math.min(value, last);
    clamped.setValue(current);
  }
  // The only public way to read the current value of an animated value.
  offset.stopAnimation(moveTo);
  offset.addListener(({ value }) => moveTo(value));
  return clamped;
}
