import { Animated, type NativeScrollEvent, type NativeSyntheticEvent, Platform } from 'react-native';
import { debounce } from './utilities';

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

export type ScrollCallbacks = {
  onScroll?: (event: ScrollEvent) => void;
  /** Called when the content comes to rest after a fling. */
  onMomentumScrollEnd?: (event: ScrollEvent) => void;
};

/** Browsers don't tell when a scroll has ended; it has when nothing moved for so long, in ms. */
const REST = 120;

/**
 * The properties that let a scrolling element keep `scrollY` at its offset. `callbacks` is asked at every event,
 * so that they may change.
 */
export function followScroll(scrollY: Animated.Value, callbacks: () => ScrollCallbacks) {
  const onMomentumScrollEnd = (event: ScrollEvent) => callbacks().onMomentumScrollEnd?.(event);
  const comesToRest = Platform.OS === 'web' ? debounce(onMomentumScrollEnd, REST) : undefined;
  return {
    scrollEventThrottle: 1,
    onScroll: Animated.event([{ nativeEvent: { contentOffset: { y: scrollY } } }], {
      // Headers derive their height from the offset, and the native driver can't change heights.
      useNativeDriver: false,
      listener: (event: ScrollEvent) => {
        callbacks().onScroll?.(event);
        comesToRest?.(event);
      },
    }),
    onMomentumScrollEnd,
    stop: () => comesToRest?.cancel(),
  };
}
