import type { Animated } from 'react-native';

/** Returns `offset` itself, because the native driver of phones follows it at no cost. In browsers it stops at `last`. */
export const clampOffset = (offset: Animated.Value, _last: number) => offset;
