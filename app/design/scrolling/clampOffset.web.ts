import { Animated } from 'react-native';

const clampedOffsets = new WeakMap<Animated.Value, Map<number, Animated.Value>>();

/** A browser draws an animated element anew whenever its offset is set, even to no effect. This one rests at `last`. */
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
  // The one public way to read where an animated value stands.
  offset.stopAnimation(moveTo);
  offset.addListener(({ value }) => moveTo(value));
  return clamped;
}
