import { Animated, type NativeScrollEvent, type NativeSyntheticEvent, Platform } from 'react-native';
import { useNativeDriver } from '../animation/animatable';
import { debounce } from '../utilities';

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

export type ScrollCallbacks = {
  onScroll?: (event: ScrollEvent) => void;
  /** Called when the content comes to rest after a fling. */
  onMomentumScrollEnd?: (event: ScrollEvent) => void;
};

/** Browsers don't tell when a scroll has ended; it has when nothing moved for so long, in ms. */
const REST = 120;

const nativeTwins = new WeakMap<Animated.Value, Animated.Value>();

/**
 * A container's offset for opacities and transforms, which then move with the finger however busy the script is.
 * `scrollY` itself stays with the script: scenes derive heights from it, and the native driver can't change those.
 * The two must not meet in the style of one element.
 */
export const nativeOffset = (scrollY: Animated.Value) => nativeTwins.get(scrollY) ?? scrollY;

/**
 * The properties that let an animated scrolling element keep `scrollY` at its offset. `callbacks` is asked at every event,
 * so that they may change.
 */
export function followScroll(scrollY: Animated.Value, callbacks: () => ScrollCallbacks) {
  const onMomentumScrollEnd = (event: ScrollEvent) => callbacks().onMomentumScrollEnd?.(event);
  const comesToRest = Platform.OS === 'web' ? debounce(onMomentumScrollEnd, REST) : undefined;
  // A scene may hand its offset to one container after another, under one header.
  const twin = nativeTwins.get(scrollY) ?? new Animated.Value(0);
  nativeTwins.set(scrollY, twin);
  return {
    scrollEventThrottle: 1,
    onScroll: Animated.event([{ nativeEvent: { contentOffset: { y: twin } } }], {
      useNativeDriver,
      listener: (event: ScrollEvent) => {
        scrollY.setValue(event.nativeEvent.contentOffset.y);
        callbacks().onScroll?.(event);
        comesToRest?.(event);
      },
    }),
    onMomentumScrollEnd,
    /** For content that comes anew and begins at its top, without an event that says so. */
    reset() {
      scrollY.setValue(0);
      twin.setValue(0);
    },
    stop: () => comesToRest?.cancel(),
  };
}
