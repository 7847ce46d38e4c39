/*
 * Draws a bar graph with a two-handled slider below it, both laid out on the same grid of equally
 * wide stops. The parent owns the chosen stops. Dragging, arrow keys and accessibility actions all
 * go through `moveHandle` to `onChange`, and a handle slides only once the new stops come back as
 * props.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, type GestureResponderEvent, StyleSheet, View, type ViewStyle } from 'react-native';
import { AppConfig } from '../../../config/AppConfig';
import { useNativeDriver } from '../../../design/animation/animatable';
import { arrowKeyProps } from '../../../design/base/keyPressProps';
import { Palette, Size } from '../../../design/tokens';
import { LAST_STOP, type Stops, stopLabel } from '../../../model/search/duration';
import { texts } from '../../../texts/texts';
import { CURVE_HEIGHT, moveHandle } from './duration';

type Props = {
  /** The heights of the bars, one for each stop. */
  values: readonly number[];
  /**
   * Both ends are indexes into `values` and belong to the range, from 0 to `LAST_STOP`.
   */
  stops: Stops;
  onChange: (stops: Stops) => void;
};

/** A slider with two handles that move between stops, below a bar graph. */
export function RangeSlider({ values, stops, onChange }: Props) {
  // The coloured line joins the middles of two bars, hence the half step. With stops 2 and 5 it
  // begins at 2.5 steps and is 3 steps wide, ending at 5.5.
  const { start, end } = stops;
  return (
    <View>
      <View style={styles.graph}>
        {values.map((height, stop) => (
          <View
            // biome-ignore lint/suspicious/noArrayIndexKey: a bar is known by its stop
            key={stop}
            style={[styles.bar, stop >= start && stop <= end && styles.barWithin, { height }]}
          />
        ))}
      </View>
      <View style={styles.slider}>
        <View style={styles.track} />
        <View style={[styles.range, { left: (start + 0.5) * STEP, width: (end - start) * STEP }]} />
        <Handle handle="start" stops={stops} onChange={onChange} />
        <Handle handle="end" stops={stops} onChange={onChange} />
      </View>
    </View>
  );
}

function Handle({ handle, stops, onChange }: Omit<Props, 'values'> & { handle: keyof Stops }) {
  const stop = stops[handle];
  // The handle starts at its stop, without an animation on mounting. The same animated value is
  // kept for later changes, which the effect below plays.
  const [offset] = useState(() => new Animated.Value(stop * STEP));
  useEffect(() => {
    Animated.timing(offset, { toValue: stop * STEP, duration: 80, useNativeDriver }).start();
  }, [offset, stop]);

  // Where the finger went down and the stops at that moment. It is a ref because changing it needs
  // no render.
  const dragStart = useRef({ pageX: 0, stops });

  function startDrag({ nativeEvent: { pageX } }: GestureResponderEvent) {
    dragStart.current = { pageX, stops };
    // On Android, this keeps the scroll view from taking over the gesture.
    return true;
  }

  // Measures from the start of the drag, not from the last event, as small movements would each
  // round to 0 and be lost. With a step of 20, moving 9 gives 0 stops, 11 gives 1 and 31 gives 2.
  function drag({ nativeEvent: { pageX } }: GestureResponderEvent) {
    const next = moveHandle(
      dragStart.current.stops,
      handle,
      Math.round((pageX - dragStart.current.pageX) / STEP),
    );
    // Many move events end at the same stop, so the parent hears only of real changes.
    if (next.start !== stops.start || next.end !== stops.end) onChange(next);
  }

  // Keys and accessibility actions move on from the current stops, as they have no drag to start
  // from.
  const step = (by: number) => onChange(moveHandle(stops, handle, by));

  // Refusing termination requests keeps the drag with this handle when another view asks for the
  // gesture. A stop whose label is blank is announced as having no limit.
  return (
    <Animated.View
      accessible
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      accessibilityRole="adjustable"
      aria-label={handle === 'start' ? texts.label.shortestSit : texts.label.longestSit}
      aria-valuemax={LAST_STOP}
      aria-valuemin={0}
      aria-valuenow={stop}
      aria-valuetext={stopLabel(stop).trim() || texts.label.noLimit}
      onAccessibilityAction={({ nativeEvent }) => step(nativeEvent.actionName === 'increment' ? 1 : -1)}
      onResponderGrant={startDrag}
      onResponderMove={drag}
      onResponderTerminationRequest={() => false}
      onStartShouldSetResponder={() => true}
      {...arrowKeyProps(step)}
      style={[styles.handle, { transform: [{ translateX: offset }] }]}
    >
      <View style={styles.knob} />
    </Animated.View>
  );
}

/**
 * Assumes that the page has the base padding on both sides; with another padding, bars and handles
 * would no longer fit the track.
 */
const CURVE_WIDTH = AppConfig.window.width - 2 * Size.Padding.Base;
const HANDLER_SIZE = Size.Icon.Base;
const TOUCH_SIZE = Size.ButtonHeight.Small;
/**
 * Stops count from 0, so there is one more of them than `LAST_STOP`. If that were 9, a width of
 * 300 would give steps of 30.
 */
const STEP = CURVE_WIDTH / (LAST_STOP + 1);
const { Primary, Utility } = Palette;

/**
 * Centres a line of height 2 on the handles: in a touch area of 40 it covers 19 to 21.
 */
const line: ViewStyle = { position: 'absolute', top: TOUCH_SIZE / 2 - 1, height: 2 };

/**
 * The handle's `left` centres its touch area on the first bar, and is negative if the area is
 * wider than a step: for 20 and 40 it is -10, which puts the middle at 10.
 */
const styles = StyleSheet.create({
  graph: { height: CURVE_HEIGHT, flexDirection: 'row', alignItems: 'flex-end' },
  bar: {
    width: STEP - 2,
    marginHorizontal: 1,
    borderTopLeftRadius: 2,
    borderTopRightRadius: 2,
    backgroundColor: Utility.Grey.color(200),
  },
  barWithin: { backgroundColor: Primary.color(300) },
  slider: { height: TOUCH_SIZE },
  track: { ...line, left: 0, right: 0, backgroundColor: Utility.Grey.color(300) },
  range: { ...line, backgroundColor: Primary.color() },
  handle: {
    position: 'absolute',
    left: (STEP - TOUCH_SIZE) / 2,
    width: TOUCH_SIZE,
    height: TOUCH_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    // Otherwise a browser would scroll the page, or select its text.
    ...({ touchAction: 'none', userSelect: 'none', cursor: 'pointer' } as ViewStyle),
  },
  knob: {
    width: HANDLER_SIZE,
    height: HANDLER_SIZE,
    borderWidth: 2,
    borderRadius: HANDLER_SIZE / 2,
    borderColor: Primary.color(),
    backgroundColor: Utility.White.color(),
  },
});
