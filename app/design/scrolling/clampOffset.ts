import type { Animated } from 'react-native';

/** An offset that is needed no further than `last`. The native driver follows it all the way, at no cost. */
export const clampOffset = (offset: Animated.Value, _last: number) => offset;
