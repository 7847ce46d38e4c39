/*
 * Draws a switch whose state lives in the component, so that a parent can seed and reset it but
 * doesn't control it. A press and, while the switch is enabled, a key press share one handler,
 * which sets the state and reports it to the parent. A change of state then animates one value
 * between 0 and 1, which both fades the coloured track and slides the knob. A reset through the
 * props takes the same path but isn't reported.
 */
import { Animated, StyleSheet, View } from 'react-native';
import { useNativeDriver } from '../design/animation/animatable';
import { Component } from '../design/base/Component';
import { keyPressProps } from '../design/base/keyPressProps';
import { ignoreSecondTap } from '../design/secondTap';
import { hitSlopFor, Touchable } from '../design/Touchable';
import { DefaultDropShadowStyle, Palette } from '../design/tokens';
import { uiConstants } from '../design/uiConstants';

export type ToggleSwitchProps = {
  /** Shown at first, and again whenever it or `resetCount` changes. */
  defaultValue?: boolean;
  /**
   * Just a change of this number matters, not its size. It lets a parent undo a press although
   * `defaultValue` stays the same.
   */
  resetCount?: number;
  /** Receives the new state and `name`. */
  onPress?: (isOn: boolean, name: string) => void;
  name?: string;
  disabled?: boolean;
  /** Colour of the track while the switch is on. */
  backgroundActive?: string;
  /** The name of the switch for screen readers. */
  label?: string;
};

type State = { isOn: boolean };

/** An on/off switch, which keeps its own state. */
export class ToggleSwitch extends Component<ToggleSwitchProps, State> {
  static componentName = 'ToggleSwitch';

  override state: State = { isOn: Boolean(this.props.defaultValue) };

  /** 0 is off, 1 is on. */
  private readonly position = new Animated.Value(this.state.isOn ? 1 : 0);

  /**
   * A reset from here causes a second update. The props no longer differ in that one, so it
   * doesn't loop, and it is there that the changed `isOn` starts the animation.
   */
  override componentDidUpdate(previous: ToggleSwitchProps, { isOn: wasOn }: State) {
    const { defaultValue, resetCount } = this.props;
    const { isOn } = this.state;
    if (isOn !== wasOn) {
      Animated.timing(this.position, { toValue: isOn ? 1 : 0, duration: 200, useNativeDriver }).start();
    }
    // Going from undefined to false counts as a change too, and turns off a switch that was on.
    if (resetCount !== previous.resetCount || defaultValue !== previous.defaultValue) {
      this.setState({ isOn: Boolean(defaultValue) });
    }
  }

  private flip = () => {
    ignoreSecondTap();
    // Worked out once, because `this.state` may still hold the old value right after `setState`.
    const isOn = !this.state.isOn;
    this.setState({ isOn });
    this.props.onPress?.(isOn, this.props.name ?? '');
  };

  override render() {
    const { disabled = false, backgroundActive = Palette.Primary.color(), label } = this.props;
    return (
      <Touchable
        accessibilityRole="switch"
        activeOpacity={1}
        aria-checked={this.state.isOn}
        aria-label={label}
        disabled={disabled}
        hitSlop={SLOP}
        onPress={this.flip}
        {...(!disabled && keyPressProps(' ', this.flip))}
        testID={this.testID()}
      >
        <View style={[styles.container, disabled && styles.disabled]}>
          <Animated.View
            style={[styles.active, { backgroundColor: backgroundActive, opacity: this.position }]}
          />
          <Animated.View
            style={[
              styles.handler,
              { transform: [{ translateX: Animated.multiply(this.position, KNOB_TRAVEL) }] },
            ]}
          />
        </View>
      </Touchable>
    );
  }
}

const { Grey, White } = Palette.Utility;
const WIDTH = 51;
const HEIGHT = 31;
const KNOB = 27;
/**
 * 51 - 31 = 20. The knob of 27 rests 2 from the left edge, so when on it spans 22 to 49 and again
 * leaves 2 of the 51.
 */
const KNOB_TRAVEL = WIDTH - HEIGHT;
const SLOP = hitSlopFor({ width: WIDTH, height: HEIGHT });

export const styles = StyleSheet.create({
  container: {
    width: WIDTH,
    height: HEIGHT,
    justifyContent: 'center',
    overflow: 'hidden',
    borderWidth: 2 * StyleSheet.hairlineWidth,
    borderRadius: HEIGHT / 2,
    borderColor: Grey.color(300),
    backgroundColor: Grey.color(200),
  },
  handler: {
    width: KNOB,
    height: KNOB,
    marginLeft: (HEIGHT - KNOB) / 2 - 2 * StyleSheet.hairlineWidth,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: KNOB / 2,
    borderColor: Grey.color(300),
    backgroundColor: White.color(),
    ...DefaultDropShadowStyle,
  },
  active: StyleSheet.absoluteFill,
  disabled: { opacity: uiConstants.OPACITY_BIG },
});
