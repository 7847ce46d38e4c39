import type { ReactNode } from 'react';
import { Animated, type StyleProp, StyleSheet, type TextProps, type ViewStyle } from 'react-native';
import type { LabelStyle } from './animation/animatable';
import { Pulse } from './animation/pulse';
import { Component, type TestIDProps } from './base/Component';
import { keyPressProps } from './base/keyPressProps';
import { transitioning } from './base/transitioning';
import { hitSlopFor, Touchable } from './Touchable';
import { type BackgroundColorProps, backgroundToTextStyleProps } from './theme/colorProps';
import { Font, Palette, type TypeFace } from './tokens';
import { uiConstants } from './uiConstants';

export type LinkProps = BackgroundColorProps & {
  /** Wins over the colour flags. */
  color?: string;
  bold?: TypeFace;
  center?: boolean;
  right?: boolean;
  underline?: boolean;
  /** Not applied to an `animated` link. */
  lines?: number;
  ellipsize?: TextProps['ellipsizeMode'];
  style?: LabelStyle;
  onPress?: () => void;
  linkStyle?: StyleProp<ViewStyle>;
  disabled?: boolean;
  /** Lets an `animated` link pulse. */
  isLoading?: boolean;
  animated?: boolean;
  /** Read by screen readers instead of the text. Needed where several links have the same text. */
  'aria-label'?: string;
  children?: ReactNode;
};

/** Text that can be pressed; white unless a colour is given. */
export class Link extends Component<LinkProps> {
  static componentName = 'Link';

  private readonly pulse = new Pulse();
  private readonly press = transitioning(() => this.props.onPress?.());

  override componentDidMount() {
    if (this.props.isLoading) {
      this.pulse.start();
    }
  }

  override componentDidUpdate(previous: LinkProps & TestIDProps) {
    const { isLoading = false } = this.props;
    if (isLoading !== Boolean(previous.isLoading)) {
      if (isLoading) {
        this.pulse.start();
      } else {
        this.pulse.stop();
      }
    }
  }

  override componentWillUnmount() {
    this.pulse.stop();
  }

  private onPress = () => {
    if (!this.props.disabled) {
      this.press();
    }
  };

  override render() {
    const { props } = this;
    if (!props.onPress) {
      return this.renderText();
    }
    return (
      <Touchable
        accessibilityRole="link"
        aria-busy={Boolean(props.isLoading)}
        aria-disabled={Boolean(props.disabled)}
        aria-label={props['aria-label']}
        activeOpacity={props.disabled ? 1 : uiConstants.OPACITY}
        hitSlop={LINE_SLOP}
        onPress={this.onPress}
        {...keyPressProps('Enter', this.onPress)}
        style={props.linkStyle}
        testID={this.testID('LinkPressArea', 'TouchableOpacity')}
      >
        {this.renderText()}
      </Touchable>
    );
  }

  private renderText() {
    const { props } = this;
    const { lines, ellipsize } = props;
    return (
      <Animated.Text
        allowFontScaling={false}
        {...(lines && !props.animated ? { numberOfLines: lines } : null)}
        {...(ellipsize && !props.animated ? { ellipsizeMode: ellipsize } : null)}
        style={[
          styles.container,
          props.center && styles.center,
          props.right && styles.right,
          backgroundToTextStyleProps(props),
          props.color ? { color: props.color } : null,
          props.underline && styles.underline,
          props.style,
          Font.GetPlatformFontFamilyAndWeight(props.bold),
          props.animated && props.isLoading && { opacity: this.pulse.value.interpolate(PULSE_OPACITY) },
        ]}
      >
        {props.children}
      </Animated.Text>
    );
  }
}

/** The shortest links, such as "Edit", are about as wide as a line is high. */
const LINE_SLOP = hitSlopFor({ width: Font.Body.lineHeight(300), height: Font.Body.lineHeight(300) });

const PULSE_OPACITY: Animated.InterpolationConfigType = {
  inputRange: [0, 0.3, 1],
  outputRange: [1, uiConstants.OPACITY_BIG, 1],
  extrapolate: 'clamp',
};

export const styles = StyleSheet.create({
  container: {
    fontSize: Font.Body.size(300),
    lineHeight: Font.Body.lineHeight(300),
    color: Palette.Utility.White.color(),
  },
  center: { textAlign: 'center' },
  right: { textAlign: 'right' },
  underline: { textDecorationLine: 'underline' },
});
