import { createRef, PureComponent, type ReactNode } from 'react';
import {
  type AccessibilityActionEvent,
  Animated,
  Easing,
  type GestureResponderEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { browserInput } from './browserInput';
import type { Wheel } from './browserInputTypes';
import {
  DOUBLE_TAP_SCALE,
  getPanLimits,
  MAX_SCALE,
  type Point,
  type Sizes,
  UNZOOMED,
  withinLimits,
  type Zoom,
  zoomedAt,
} from './zoom';

export type PanAndZoomProps = Sizes & {
  pinchToZoom?: boolean;
  enableDoubleClickZoom?: boolean;
  /** The largest distance that `horizontalOuterRangeOffset` reports. */
  maxOverflow?: number;
  /** Receives how far a horizontal drag has gone beyond the content's edge, negative to the left. */
  horizontalOuterRangeOffset?: (offset: number) => void;
  /** Receives the horizontal speed in points per ms when the finger lifts; 0 if the content could still pan that way. */
  responderRelease?: (speed: number) => void;
  onClick?: () => void;
  onDoubleClick?: () => void;
  /** The longest time between the taps of a double tap, in ms. */
  doubleClickInterval?: number;
  enableSwipeDown?: boolean;
  swipeDownThreshold?: number;
  onSwipeDown?: () => void;
  /** Whether the picture is in view. When it no longer is, its zoom is reset. */
  isShown?: boolean;
  /** For screen readers: the description of the picture, and its position, such as "2/6". */
  description?: string;
  position?: string;
  /** Called when a screen reader moves on to the next picture (1) or back to the previous one (−1). */
  onFlip?: (step: 1 | -1) => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** The middle of the fingers on the screen, and how far the first two are apart. */
type Grip = Point & { fingers: number; spread: number };

/** A touch of the area, from the first finger that comes down until the last one lifts. */
type Gesture = {
  grip?: Grip;
  /** How far the fingers have moved. */
  translation: Point;
  track: (Point & { time: number })[];
  kind: 'tap' | 'pan' | 'pinch' | 'swipe';
  /** How far a drag has gone beyond the content's edge. */
  overflow: number;
};

const newGesture = (): Gesture => ({ translation: { x: 0, y: 0 }, track: [], kind: 'tap', overflow: 0 });

/** In points. A finger that moves less than this is a tap. */
const TAP_RADIUS = 6;
/** In ms. The speed at release is measured over this time. */
const SPEED_WINDOW = 100;
/** In ms. After the release, zoomed content glides on as far as the finger would have moved in this time. */
const GLIDE = 180;
/** The smallest scale during a pinch. Afterwards the picture springs back to its normal size. */
const MIN_SCALE = 0.7;
/** The wheel distance, in points, that doubles the scale. One notch of a mouse wheel is about 100. */
const WHEEL_DOUBLING = 400;
/** In ms. A drag by horizontal wheel events ends after this time without another event. */
const WHEEL_REST = 120;
/** In points, the default of `swipeDownThreshold`. */
const SWIPE_DOWN = 80;

const ACTIONS = [{ name: 'increment' }, { name: 'decrement' }];

const always = () => true;
const never = () => false;

function gripOf({ nativeEvent }: GestureResponderEvent): Grip {
  const { touches } = nativeEvent;
  const mean = (axis: 'pageX' | 'pageY') =>
    touches.reduce((sum, touch) => sum + touch[axis], 0) / touches.length;
  const [first, second = first] = touches;
  return {
    x: mean('pageX'),
    y: mean('pageY'),
    fingers: touches.length,
    spread: Math.hypot(first.pageX - second.pageX, first.pageY - second.pageY),
  };
}

/** In points per ms. */
function speedOf({ track, translation }: Gesture, now: number): Point {
  const from = track.find(({ time }) => now - time < SPEED_WINDOW);
  const time = from ? now - from.time : 0;
  return from && time > 0
    ? { x: (translation.x - from.x) / time, y: (translation.y - from.y) / time }
    : { x: 0, y: 0 };
}

/**
 * Pans and zooms one picture by touch, mouse or wheel. Gestures that are meant for the viewer around it, such as a
 * swipe to the next picture, are reported to its callbacks.
 */
export class PanAndZoom extends PureComponent<PanAndZoomProps> {
  private readonly area = createRef<View>();
  private readonly animated = {
    x: new Animated.Value(0),
    y: new Animated.Value(0),
    scale: new Animated.Value(1),
  };
  private zoom: Zoom = UNZOOMED;
  /** The centre of the area on the screen. Each touch measures it again, and in a browser the result comes a moment later. */
  private middle?: Point;
  private gesture = newGesture();
  private tappedAt = Number.NEGATIVE_INFINITY;
  private clickTimer?: ReturnType<typeof setTimeout>;
  private wheelTimer?: ReturnType<typeof setTimeout>;
  private stopWheel?: () => void;

  override componentDidMount() {
    if (this.area.current) {
      this.stopWheel = browserInput.claimGestures(this.area.current, this.onWheel);
    }
  }

  override componentDidUpdate(previous: PanAndZoomProps) {
    if (previous.isShown && !this.props.isShown) {
      this.moveTo(UNZOOMED);
    }
  }

  override componentWillUnmount() {
    this.stopWheel?.();
    clearTimeout(this.clickTimer);
    clearTimeout(this.wheelTimer);
  }

  private setZoom(zoom: Zoom) {
    this.zoom = zoom;
    this.animated.x.setValue(zoom.x);
    this.animated.y.setValue(zoom.y);
    this.animated.scale.setValue(zoom.scale);
  }

  private moveTo(zoom: Zoom) {
    this.zoom = zoom;
    const easing = Easing.out(Easing.cubic);
    for (const part of ['x', 'y', 'scale'] as const) {
      // Not on the native driver, because a touch may interrupt the animation and then needs its current value at once.
      const toValue = zoom[part];
      Animated.timing(this.animated[part], {
        toValue,
        duration: 250,
        easing,
        useNativeDriver: false,
      }).start();
    }
  }

  private onGrant = (event: GestureResponderEvent) => {
    this.startGesture();
    this.gesture.grip = gripOf(event);
    this.gesture.track.push({ x: 0, y: 0, time: event.nativeEvent.timestamp });
  };

  private startGesture() {
    const current = { ...this.zoom };
    for (const part of ['x', 'y', 'scale'] as const) {
      this.animated[part].stopAnimation((value) => {
        current[part] = value;
      });
    }
    this.zoom = current;
    this.gesture = newGesture();
    this.area.current?.measureInWindow((x, y, width, height) => {
      this.middle = { x: x + width / 2, y: y + height / 2 };
    });
  }

  private onMove = (event: GestureResponderEvent) => {
    const { gesture } = this;
    const grip = gripOf(event);
    if (grip.fingers > 1 && !this.middle) {
      return;
    }
    const last = gesture.grip;
    gesture.grip = grip;
    // The centre of the fingers jumps when one is added or lifted.
    if (last?.fingers !== grip.fingers) {
      return;
    }
    const step = { x: grip.x - last.x, y: grip.y - last.y };
    gesture.translation = { x: gesture.translation.x + step.x, y: gesture.translation.y + step.y };
    gesture.track.push({ ...gesture.translation, time: event.nativeEvent.timestamp });
    gesture.kind = this.kindOf(gesture);
    if (gesture.kind === 'pinch') {
      this.pinch(step, grip, last);
    } else if (gesture.kind === 'swipe') {
      this.setZoom({ ...this.zoom, y: this.props.enableSwipeDown ? Math.max(0, this.zoom.y + step.y) : 0 });
    } else if (gesture.kind === 'pan') {
      this.pan(step);
    }
  };

  private kindOf({ kind, grip, translation }: Gesture): Gesture['kind'] {
    if (grip && grip.fingers > 1) {
      return 'pinch';
    }
    if (kind !== 'tap' || Math.hypot(translation.x, translation.y) < TAP_RADIUS) {
      return kind;
    }
    return this.zoom.scale > 1 || Math.abs(translation.x) > Math.abs(translation.y) ? 'pan' : 'swipe';
  }

  private pinch(step: Point, grip: Grip, last: Grip) {
    const { x, y, scale } = this.zoom;
    const isZooming = this.props.pinchToZoom && last.spread > 0;
    const next = isZooming ? (scale * grip.spread) / last.spread : scale;
    const moved = { scale, x: x + step.x, y: y + step.y };
    this.setZoom(zoomedAt(moved, this.fromMiddle(grip), Math.max(MIN_SCALE, Math.min(next, MAX_SCALE))));
  }

  /** Pans the content. A horizontal drag beyond the content's edge is reported to the viewer, which moves its pages. */
  private pan(step: Point) {
    const { gesture, zoom, props } = this;
    const { maxOverflow = Number.POSITIVE_INFINITY } = props;
    const wanted = zoom.x + gesture.overflow + step.x;
    this.setZoom(withinLimits({ scale: zoom.scale, x: wanted, y: zoom.y + step.y }, props));
    const overflow = Math.max(-maxOverflow, Math.min(wanted - this.zoom.x, maxOverflow));
    if (overflow !== gesture.overflow) {
      gesture.overflow = overflow;
      props.horizontalOuterRangeOffset?.(overflow);
    }
  }

  private onRelease = ({ nativeEvent }: GestureResponderEvent) => {
    const { gesture, props } = this;
    if (gesture.kind === 'tap') {
      this.tap(this.fromMiddle({ x: nativeEvent.pageX, y: nativeEvent.pageY }), nativeEvent.timestamp);
    } else if (gesture.kind === 'swipe' && gesture.translation.y > (props.swipeDownThreshold ?? SWIPE_DOWN)) {
      if (props.enableSwipeDown) {
        // Leave the picture where it is while the viewer closes.
        props.onSwipeDown?.();
        return;
      }
    }
    this.endGesture(gesture.kind === 'pan' ? speedOf(gesture, nativeEvent.timestamp) : undefined);
  };

  private onTerminate = () => this.endGesture();

  private fromMiddle({ x, y }: Point): Point {
    const { middle = { x, y } } = this;
    return { x: x - middle.x, y: y - middle.y };
  }

  private endGesture(speed: Point = { x: 0, y: 0 }) {
    const { gesture, zoom, props } = this;
    const roomToPan = getPanLimits(props, zoom.scale).x - zoom.x * Math.sign(speed.x);
    const canStillPan = gesture.overflow ? gesture.overflow * speed.x < 0 : roomToPan > 0;
    props.responderRelease?.(canStillPan ? 0 : speed.x);
    const target = { scale: zoom.scale, x: zoom.x + speed.x * GLIDE, y: zoom.y + speed.y * GLIDE };
    this.moveTo(withinLimits(target, props));
  }

  /** `time` is the timestamp of the touch event, because a busy app handles the event late. */
  private tap(focus: Point, time: number) {
    const { onClick, onDoubleClick, enableDoubleClickZoom, doubleClickInterval = 250 } = this.props;
    clearTimeout(this.clickTimer);
    if (time - this.tappedAt > doubleClickInterval) {
      this.tappedAt = time;
      this.clickTimer = setTimeout(() => onClick?.(), doubleClickInterval);
      return;
    }
    this.tappedAt = Number.NEGATIVE_INFINITY;
    onDoubleClick?.();
    if (enableDoubleClickZoom) {
      const isZoomed = this.zoom.scale > 1;
      this.moveTo(
        isZoomed ? UNZOOMED : withinLimits(zoomedAt(this.zoom, focus, DOUBLE_TAP_SCALE), this.props),
      );
    }
  }

  /** Horizontal wheel events, as from a trackpad, drag the picture. Vertical ones zoom it. */
  private onWheel = ({ deltaX, deltaY, focus }: Wheel) => {
    if (Math.abs(deltaX) > Math.abs(deltaY)) {
      if (this.wheelTimer === undefined) {
        this.startGesture();
        this.gesture.kind = 'pan';
      }
      clearTimeout(this.wheelTimer);
      this.pan({ x: -deltaX, y: 0 });
      this.wheelTimer = setTimeout(() => {
        this.wheelTimer = undefined;
        this.endGesture({ x: 0, y: 0 });
      }, WHEEL_REST);
    } else if (this.props.pinchToZoom) {
      const scale = this.zoom.scale * 2 ** (-deltaY / WHEEL_DOUBLING);
      this.setZoom(
        withinLimits(zoomedAt(this.zoom, focus, Math.max(1, Math.min(scale, MAX_SCALE))), this.props),
      );
    }
  };

  private onAccessibilityAction = ({ nativeEvent }: AccessibilityActionEvent) =>
    this.props.onFlip?.(nativeEvent.actionName === 'increment' ? 1 : -1);

  override render() {
    const { cropWidth, cropHeight, imageWidth, imageHeight, description, position, style, children } =
      this.props;
    const { x, y, scale } = this.animated;
    return (
      <View
        ref={this.area}
        accessible
        accessibilityActions={ACTIONS}
        accessibilityRole="adjustable"
        aria-label={description}
        aria-valuetext={position}
        onAccessibilityAction={this.onAccessibilityAction}
        onMoveShouldSetResponder={always}
        onResponderGrant={this.onGrant}
        onResponderMove={this.onMove}
        onResponderRelease={this.onRelease}
        onResponderTerminate={this.onTerminate}
        onResponderTerminationRequest={never}
        onStartShouldSetResponder={always}
        style={[styles.area, style, { width: cropWidth, height: cropHeight }]}
      >
        <Animated.View
          style={{
            width: imageWidth,
            height: imageHeight,
            transform: [{ translateX: x }, { translateY: y }, { scale }],
          }}
        >
          {children}
        </Animated.View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  area: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
});
