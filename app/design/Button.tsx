import type { ReactNode } from 'react';
import {
  Animated,
  type Insets,
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  Text,
  type TextProps,
  View,
  type ViewStyle,
} from 'react-native';
import { AppConfig } from '../config/AppConfig';
import { keepHeight, type LabelStyle } from './animation/animatable';
import { Pulse } from './animation/pulse';
import { Body } from './Body';
import { Component, type TestIDProps } from './base/Component';
import { PressGuard } from './base/transitioning';
import { Icon, type IconName } from './Icon';
import { Row } from './Row';
import { Spacer } from './Spacer';
import { Touchable } from './Touchable';
import {
  type ButtonColorProps,
  colorPropToColor,
  colorToBackgroundStyleProps,
  colorToBorderStyleProps,
  type SizeProps,
  type TextColorProps,
  textStyleProps,
} from './theme/colorProps';
import { Font, Palette, Size, type TypeFace } from './tokens';
import { uiConstants } from './uiConstants';

export type ButtonProps = ButtonColorProps &
  TextColorProps &
  SizeProps & {
    /** The filled look. It is the default, unless `secondary` or `opacityStyle` is set. */
    primary?: boolean;
    /** The outlined look on white. */
    secondary?: boolean;
    /** The look of a selected chip. */
    opacityStyle?: boolean;
    noBorder?: boolean;
    noBackground?: boolean;
    /** Without it the button shows its children only. */
    text?: ReactNode;
    /** Read by screen readers instead of the text. Needed where several buttons have the same text. */
    'aria-label'?: string;
    textTag?: string;
    smallText?: boolean;
    buttonTextStyle?: LabelStyle;
    /** Colour of the label; a text colour flag wins over it. */
    color?: string;
    /** Semi-bold unless given. */
    bold?: TypeFace;
    /** The most lines of the label; 0 shows all. By default 2, because no more fit into the button. */
    lines?: number;
    ellipsize?: TextProps['ellipsizeMode'];
    icon?: IconName | null;
    iconSize?: number;
    iconColor?: string;
    leftIcon?: boolean;
    iconSpace?: number;
    /** Aligns the content to the left if the button has no icon. Also puts the children before the label. */
    left?: boolean;
    right?: boolean;
    /** Takes effect only with `spaceBetweenChildren={false}`. */
    centered?: boolean;
    spaceBetweenChildren?: boolean;
    spaceAroundChildren?: boolean;
    square?: boolean;
    stretch?: boolean;
    /** Pinned to the bottom of the parent, as wide as the window. */
    sticky?: boolean;
    /** Without a width, or with 0, the button grows. */
    width?: number;
    height?: number;
    vertical?: number;
    horizontal?: number;
    /** For a button that is smaller than a finger; see `hitSlopFor`. */
    hitSlop?: Insets;
    disabled?: boolean;
    disabledStyle?: StyleProp<ViewStyle>;
    /** Shows the loading bar; presses are ignored. */
    isLoading?: boolean;
    style?: StyleProp<ViewStyle>;
    onPress: () => void;
    children?: ReactNode;
  };

/** The label button of every scene, dialog, form and list row. */
export class Button extends Component<ButtonProps> {
  static componentName = 'Button';

  private readonly guard = new PressGuard(this.props.onPress);
  private readonly pulse = new Pulse();
  /** An animated value, so that measuring the button doesn't cause a re-render. */
  private readonly boxWidth = new Animated.Value(0);

  override componentDidMount() {
    if (this.props.isLoading) {
      this.startLoadingAnimation();
    }
  }

  override componentDidUpdate(previous: ButtonProps & TestIDProps) {
    const isLoading = Boolean(this.props.isLoading);
    if (isLoading !== Boolean(previous.isLoading)) {
      if (isLoading) {
        this.startLoadingAnimation();
      } else {
        this.stopLoadingAnimation();
      }
    }
    this.guard.renew(this.props.onPress);
  }

  override componentWillUnmount() {
    this.stopLoadingAnimation();
  }

  startLoadingAnimation() {
    this.pulse.start();
  }

  stopLoadingAnimation() {
    this.pulse.stop();
  }

  onLayout = ({ nativeEvent }: LayoutChangeEvent) => this.boxWidth.setValue(nativeEvent.layout.width);

  private onPress = () => {
    if (!this.props.isLoading) {
      this.guard.press();
    }
  };

  override render() {
    const { disabled, isLoading } = this.props;
    return (
      <Touchable
        accessibilityRole="button"
        aria-busy={Boolean(isLoading)}
        aria-label={this.props['aria-label']}
        activeOpacity={isLoading ? uiConstants.OPACITY_LESS : uiConstants.OPACITY_SMALL}
        // Browsers take the focus from a disabled element. A loading button keeps it, so it isn't disabled.
        disabled={Boolean(disabled && !isLoading)}
        hitSlop={this.props.hitSlop}
        onLayout={this.onLayout}
        onPress={this.onPress}
        style={keepHeight(boxStyle(this.props))}
        testID={disabled ? this.testID() : this.testID('ButtonPressArea', 'TouchableOpacity')}
      >
        {this.renderChildren()}
        {isLoading && this.renderLoadingBar()}
      </Touchable>
    );
  }

  renderChildren() {
    const { props } = this;
    const { children } = props;
    if (!props.text) {
      return <View>{children}</View>;
    }
    const label = this.renderLabel();
    if (!props.icon && !hasContent(children)) {
      return label;
    }
    const { spaceBetweenChildren = true, iconSpace } = props;
    const icon = props.icon ? (
      <Icon
        name={props.icon}
        size={props.iconSize}
        color={props.iconColor ?? (ownColor(props) || undefined)}
      />
    ) : null;
    const gap = icon && iconSpace ? <Spacer left={iconSpace} /> : null;
    return (
      <Row
        space={spaceBetweenChildren}
        spaceAround={props.spaceAroundChildren}
        center={props.centered}
        middle
        flex
      >
        {props.leftIcon && icon}
        {props.leftIcon && gap}
        {props.left && children}
        {label}
        {!props.left && children}
        {!props.leftIcon && gap}
        {!props.leftIcon && icon}
      </Row>
    );
  }

  private renderLabel() {
    const { props } = this;
    const label = (
      <Body
        animated
        darkGrey
        bold={props.bold ?? true}
        lines={props.lines ?? 2}
        ellipsize={props.ellipsize}
        style={[
          styles.label,
          styles.shrinking,
          labelColor(props),
          props.smallText && styles.smallLabel,
          props.buttonTextStyle,
          textStyleProps(props),
        ]}
      >
        {props.text}
      </Body>
    );
    if (!props.textTag) {
      return label;
    }
    return (
      <Row middle style={styles.shrinking}>
        {label}
        <View style={styles.tag}>
          <Text allowFontScaling={false} style={styles.tagText}>
            {props.textTag}
          </Text>
        </View>
      </Row>
    );
  }

  private renderLoadingBar() {
    const shareOfWidth = (interpolation: Animated.InterpolationConfigType) =>
      Animated.multiply(this.boxWidth, this.pulse.value.interpolate(interpolation));
    return (
      <View style={styles.loadingTrack}>
        <Animated.View
          style={[
            styles.loadingBar,
            {
              backgroundColor: ownColor(this.props),
              width: shareOfWidth(BAR_WIDTH),
              left: shareOfWidth(BAR_OFFSET),
            },
          ]}
        />
      </View>
    );
  }
}

/**
 * Takes animated values in any property.
 * @public
 */
export const AnimatedButton = Animated.createAnimatedComponent(Button);

/** Width and position of the loading bar, as shares of the button's width. */
const BAR_WIDTH: Animated.InterpolationConfigType = {
  inputRange: [0, 0.3, 1],
  outputRange: [0, 0.5, 0],
  extrapolate: 'clamp',
};
const BAR_OFFSET: Animated.InterpolationConfigType = {
  inputRange: [0, 0.3, 0.9, 1],
  outputRange: [-0.5, -0.5, 0.75, 0.75],
  extrapolate: 'clamp',
};

const hasContent = (children: ReactNode) =>
  children !== undefined && children !== null && children !== false && children !== '';

/** Colour of the icon and the loading bar: white on a filled button, otherwise the colour of the flags. */
const ownColor = (props: ButtonProps) =>
  (props.secondary ? colorPropToColor(props) : Palette.Utility.White.color()) ?? undefined;

function labelColor(props: ButtonProps) {
  const color = props.color ?? (props.secondary ? colorPropToColor(props) : null);
  return color ? { color } : null;
}

function lookStyle(props: ButtonProps): StyleProp<ViewStyle> {
  if (props.secondary) {
    return [
      !props.noBackground && styles.white,
      !props.noBorder && [styles.outline, colorToBorderStyleProps(props)],
    ];
  }
  if (props.opacityStyle) {
    return [styles.chip, colorToBackgroundStyleProps({ ...props, lightestPrimaryColor: true })];
  }
  return !props.noBackground && colorToBackgroundStyleProps(props);
}

function boxStyle(props: ButtonProps): StyleProp<ViewStyle> {
  const { width, height, vertical, horizontal, sticky } = props;
  const sizes = sticky ? stickySizeStyles : sizeStyles;
  return [
    width ? styles.fixed : styles.growing,
    styles.container,
    lookStyle(props),
    props.stretch && styles.noInset,
    props.small && sizes.small,
    props.big && sizes.big,
    props.bigger && sizes.bigger,
    props.square && styles.square,
    props.hitSlop && styles.unclipped,
    width ? { width } : null,
    height ? { height, maxHeight: height } : null,
    vertical ? { paddingVertical: vertical } : null,
    horizontal ? { paddingHorizontal: horizontal } : null,
    !props.icon && (props.left ? styles.left : props.right ? styles.right : styles.center),
    props.style,
    sticky && [styles.sticky, { width: AppConfig.window.width }],
    props.stretch && styles.stretch,
    props.disabled && [styles.disabled, props.disabledStyle],
    props.isLoading && styles.busy,
  ];
}

const sizeStyle = (height: number): ViewStyle => ({
  height,
  maxHeight: height,
  paddingHorizontal: Size.Padding.Small,
});

const sizeStyles = StyleSheet.create({
  small: sizeStyle(Size.ButtonHeight.Small),
  big: sizeStyle(Size.ButtonHeight.Big),
  bigger: sizeStyle(Size.ButtonHeight.Bigger),
});

/** A sticky button reaches down to the edge of the screen, so its height includes the safe area. */
const stickySizeStyles = StyleSheet.create({
  small: sizeStyle(Size.ButtonHeight.Small + Size.SafeArea.Bottom),
  big: sizeStyle(Size.ButtonHeight.Big + Size.SafeArea.Bottom),
  bigger: sizeStyle(Size.ButtonHeight.Bigger + Size.SafeArea.Bottom),
});

export const styles = StyleSheet.create({
  growing: { flex: 1 },
  fixed: { flexGrow: 0, flexShrink: 0 },
  container: {
    ...sizeStyle(Size.ButtonHeight.Base),
    borderRadius: uiConstants.BORDER_RADIUS,
    justifyContent: 'center',
    overflow: 'hidden',
  },
  white: { backgroundColor: Palette.Utility.White.color() },
  outline: { borderWidth: 1 },
  chip: { borderWidth: 2, paddingHorizontal: Size.Padding.Small - 1 },
  noInset: { paddingHorizontal: 0 },
  /** Otherwise a browser would clip the touch area at the edge of the button. */
  unclipped: { overflow: 'visible' },
  square: { borderRadius: 0 },
  left: { alignItems: 'flex-start' },
  right: { alignItems: 'flex-end' },
  center: { alignItems: 'center' },
  sticky: { position: 'absolute', bottom: 0, zIndex: 10 },
  stretch: { alignSelf: 'stretch', flex: 1 },
  disabled: { opacity: uiConstants.OPACITY_SMALL },
  /** Shows at once that the press has counted, because the loading bar takes more than half a second to appear. */
  busy: { opacity: uiConstants.OPACITY_LESS },
  /** The line height is smaller than in running text, so that two lines fit into a small button. */
  label: { fontSize: Font.Body.size(), lineHeight: 20, color: Palette.Utility.White.color() },
  /** Otherwise a long label would push the tag and the icon out of the button on phones. */
  shrinking: { flexShrink: 1 },
  smallLabel: { fontSize: Font.Body.size(300) },
  tag: {
    marginLeft: Size.Padding.Small,
    paddingHorizontal: Size.Padding.Tiny,
    borderRadius: uiConstants.BORDER_RADIUS_SMALL,
    backgroundColor: Palette.Accent.color(),
  },
  tagText: {
    fontSize: Font.Body.size(200),
    lineHeight: Font.Body.lineHeight(200),
    color: Palette.Utility.White.color(),
    ...Font.GetPlatformFontFamilyAndWeight(true),
  },
  loadingTrack: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 2, overflow: 'hidden' },
  loadingBar: { position: 'absolute', bottom: 0, height: 2, opacity: 0.8 },
});
