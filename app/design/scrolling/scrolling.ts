import { Animated } from 'react-native';
import { useNativeDriver } from '../animation/animatable';
import { TAB_STOP } from '../base/keyPressProps';
import { clampOffset } from './clampOffset';
import type { ScrollCallbacks, ScrollEvent } from './scrollCallbacks';
import { watchScrollPhases } from './watchScrollPhases';

const nativeOffsets = new WeakMap<Animated.Value, Animated.Value>();

/**
 * The scroll offset for opacities and transforms: the native driver updates it, so they follow the finger even while
 * JavaScript is busy. `scrollY` itself is updated by JavaScript, because scenes derive heights from it, which the
 * native driver can't animate. Never use both in the style of one element.
 */
export const nativeOffset = (scrollY: Animated.Value) => nativeOffsets.get(scrollY) ?? scrollY;

/**
 * An opacity or a transform that has the `values` at the scroll `offsets`. Beyond the last of these offsets, browsers don't
 * render it again.
 */
export function interpolateOffset(
  scrollY: Animated.Value,
  offsets: readonly number[],
  values: readonly number[],
) {
  const nativeValue = nativeOffsets.get(scrollY);
  return (nativeValue ? clampOffset(nativeValue, Math.max(...offsets)) : scrollY).interpolate({
    inputRange: [...offsets],
    outputRange: [...values],
    extrapolate: 'clamp',
  });
}

/**
 * Creates the `nativeOffset` of `scrollY`, unless it has one. A scene may use one offset for several containers in
 * turn, under the same header.
 */
export function withNativeOffset(scrollY: Animated.Value) {
  if (!nativeOffsets.has(scrollY)) nativeOffsets.set(scrollY, new Animated.Value(0));
  return scrollY;
}

/**
 * `props` are for an animated scrolling element. They update `scrollY` and call the callbacks for each phase of a
 * scroll, in browsers too. `callbacks` is called at every event, so it may return other ones each time.
 */
export function followScroll(
  scrollY: Animated.Value,
  callbacks: () => ScrollCallbacks,
  axis: 'x' | 'y' = 'y',
) {
  const nativeValue = nativeOffset(withNativeOffset(scrollY));
  const phases = watchScrollPhases(callbacks);
  const forward = (name: keyof ScrollCallbacks) => (event: ScrollEvent) => callbacks()[name]?.(event);
  return {
    props: {
      ...TAB_STOP,
      scrollEventThrottle: 1,
      onScroll: Animated.event([{ nativeEvent: { contentOffset: { [axis]: nativeValue } } }], {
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
    /** Call this when new content begins at its top, because there is no scroll event for that. */
    reset() {
      phases?.stop();
      scrollY.setValue(0);
      nativeValue.setValue(0);
    },
    stop: () => phases?.stop(),
  };
}
