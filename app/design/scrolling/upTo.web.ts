import { Animated } from 'react-native';

const made = new WeakMap<Animated.Value, Map<number, Animated.Value>>();

/** A browser draws an animated element anew whenever its offset is set, even to no effect. This one rests at `last`. */
export function upTo(offset: Animated.Value, last: number) {
  const byLast = made.get(offset) ?? new Map<number, Animated.Value>();
  const resting = byLast.get(last) ?? follow(offset, last);
  made.set(offset, byLast.set(last, resting));
  return resting;
}

function follow(offset: Animated.Value, last: number) {
  const resting = new Animated.Value(0);
  let current = 0;
  function moveTo(value: number) {
    if (current === Math.min(value, last)) return;
    current = Math.min(value, last);
    resting.setValue(current);
  }
  // The one public way to read where an animated value stands.
  offset.stopAnimation(moveTo);
  offset.addListener(({ value }) => moveTo(value));
  return resting;
}
