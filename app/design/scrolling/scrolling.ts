import { Animated } from 'react-native';
import { useNativeDriver } from '../animation/animatable';
import { TAB_STOP } from '../base/keyPressProps';
import { clampOffset } from './clampOffset';
import type { ScrollCallbacks, ScrollEvent } from './scrollCallbacks';
import { watchScrollPhases } from './watchScrollPhases';

const nativeTwins = new WeakMap<Animated.Value, Animated.Value>();

/**
 * A container's offset for opacities and transforms, which then move with the finger however busy the script is.
 * `scrollY` itself stays with the script: scenes derive heights from it, and the native driver can't change those.
 * The two must not meet in the style of one element.
 */
export const nativeOffset = (scrollY: Animated.Value) => nativeTwins.get(scrollY) ?? scrollY;

/** An opacity or a shift that takes the `values` at the `offsets`, and costs nothing once the last is passed. */
export function interpolateOffset(
  scrollY: Animated.Value,
  offsets: readonly number[],
  values: readonly number[],
) {
  const twin = nativeTwins.get(scrollY);
  return (twin ? clampOffset(twin, Math.max(...offsets)) : scrollY).interpolate({
    inputRange: [...offsets],
    outputRange: [...values],
    extrapolate: 'clamp',
  });
}

/** Gives `scrollY` its `nativeOffset`. A scene may hand its offset to one container after another, under one header. */
export function withNativeOffset(scrollY: Animated.Value) {
  if (!nativeTwins.has(scrollY)) nativeTwins.set(scrollY, new Animated.Value(0));
  return scrollY;
}

/**
 * `props` let an animated scrolling element keep `scrollY` at its offset and tell the phases of a scroll, in a browser
 * too. `callbacks` is asked at every event, so that they may change.
 */
export function followScroll(
  scrollY: Animated.Value,
  callbacks: () => ScrollCallbacks,
  axis: 'x' | 'y' = 'y',
) {
  const twin = nativeOffset(withNativeOffset(scrollY));
  const phases = watchScrollPhases(callbacks);
  const forward = (name: keyof ScrollCallbacks) => (event: ScrollEvent) => callbacks()[name]?.(event);
  return {
    props: {
      ...TAB_STOP,
      scrollEventThrottle: 1,
      onScroll: Animated.event([{ nativeEvent: { contentOffset: { [axis]: twin } } }], {
        useNativeDriver,
        listener: (event: ScrollEvent) => {
          phases?.moved(event);
          scrollY.setValue(event.nativeEvent.contentOffset[axis]);
          callbacks().onScroll?.(event);
        },
      }),
      onScrollBeginDrag: forward('onScrollBeginDrag'),
      onScrollEndDrag: forward('onScrollEndDrag'),
      onMomentumScrollEnd: forward('onMomentumScrollEnd'),
    },
    /** For content that comes anew and begins at its top, without an event that says so. */
    reset() {
      phases?.stop();
      scrollY.setValue(0);
      twin.setValue(0);
    },
    stop: () => phases?.stop(),
  };
}
