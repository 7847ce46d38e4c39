import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { texts } from '../texts/texts';
import type { LabelStyle } from './animation/animatable';
import { Component } from './base/Component';
import { PressGuard } from './base/transitioning';
import { Icon, type IconName } from './Icon';
import {
  type BorderColorProps,
  type ButtonColorProps,
  borderStyleProps,
  colorPropToColor,
  colorToBackgroundStyleProps,
  colorToBorderStyleProps,
  type SizeProps,
} from './theme/colorProps';
import { Palette, Size } from './tokens';
import { uiConstants } from './uiConstants';

export type IconButtonProps = ButtonColorProps &
  BorderColorProps &
  SizeProps & {
    size?: number;
    /** The filled look. It is the default, unless `secondary` is set. */
    primary?: boolean;
    /** The outlined look on white. */
    secondary?: boolean;
    noBorder?: boolean;
    noBackground?: boolean;
    square?: boolean;
    /** Align the icon to an edge; it is centred by default. */
    left?: boolean;
    right?: boolean;
    top?: boolean;
    bottom?: boolean;
    icon?: IconName | null;
    iconSize?: number;
    /** Also sets the glyph's colour. */
    iconStyle?: LabelStyle;
    style?: StyleProp<ViewStyle>;
    /** Read by screen readers; by default the name of the icon. */
    testLabel?: string;
    /** Without it the button is a plain view, and touches go to the element around it. */
    onPress?: () => void;
  };

/** A round button that shows one glyph. */
export class IconButton extends Component<IconButtonProps> {
  static componentName = 'IconButton';

  private readonly guard = new PressGuard(this.props.onPress);

  override componentDidUpdate() {
    this.guard.renew(this.props.onPress);
  }

  override render() {
    const { props } = this;
    if (!props.onPress) {
      return (
        <View aria-label={props.testLabel} style={boxStyle(props)} testID={this.testID()}>
          {this.renderIcon()}
        </View>
      );
    }
    return (
      <TouchableOpacity
        accessibilityRole="button"
        aria-label={props.testLabel ?? spokenName(props.icon)}
        activeOpacity={uiConstants.OPACITY_SMALL}
        onPress={() => this.guard.press()}
        style={boxStyle(props)}
        testID={this.testID('ButtonPressArea', 'TouchableOpacity')}
      >
        {this.renderIcon()}
      </TouchableOpacity>
    );
  }

  renderIcon() {
    const { props } = this;
    if (!props.icon) {
      return null;
    }
    const color = props.secondary ? colorPropToColor(props) : null;
    return (
      <Icon
        animated
        name={props.icon}
        size={props.iconSize}
        style={[styles.icon, color ? { color } : null, props.iconStyle]}
      />
    );
  }
}

const spokenName = (icon?: IconName | null) =>
  icon === 'chevron-left' || icon === 'chevronLeft' ? texts.button.back : icon?.replaceAll('-', ' ');

function boxStyle(props: IconButtonProps): StyleProp<ViewStyle> {
  const { secondary, size } = props;
  return [
    styles.container,
    props.square && styles.square,
    !secondary && colorToBackgroundStyleProps(props),
    secondary &&
      !props.noBorder && [styles.outline, borderStyleProps(props) ?? colorToBorderStyleProps(props)],
    props.small && styles.small,
    props.big && styles.big,
    props.bigger && styles.bigger,
    props.left ? styles.left : props.right ? styles.right : styles.center,
    props.top ? styles.top : props.bottom ? styles.bottom : styles.middle,
    size ? { width: size, height: size } : null,
    secondary && !props.noBackground && styles.white,
    props.style,
  ];
}

const circle = (size: number): ViewStyle => ({ width: size, height: size, borderRadius: size });

export const styles = StyleSheet.create({
  container: circle(Size.ButtonHeight.Base),
  square: { borderRadius: 0 },
  outline: { borderWidth: 1 },
  small: circle(Size.ButtonHeight.Small),
  big: circle(Size.ButtonHeight.Big),
  bigger: circle(Size.ButtonHeight.Bigger),
  left: { alignItems: 'flex-start' },
  right: { alignItems: 'flex-end' },
  center: { alignItems: 'center' },
  top: { justifyContent: 'flex-start' },
  bottom: { justifyContent: 'flex-end' },
  middle: { justifyContent: 'center' },
  white: { backgroundColor: Palette.Utility.White.color() },
  icon: { backgroundColor: uiConstants.TRANSPARENT, color: Palette.Utility.White.color() },
});
