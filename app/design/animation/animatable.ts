import {
  Animated,
  Platform,
  type StyleProp,
  StyleSheet,
  Text,
  type TextProps,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';

/** Styles that may contain animated values. These only work on a widget with the `animated` prop. */
export type BoxStyle = Animated.AnimatedProps<ViewProps>['style'];
export type LabelStyle = Animated.AnimatedProps<TextProps>['style'];

export const boxElement = (animated?: boolean) => (animated ? Animated.View : View) as typeof Animated.View;
export const textElement = (animated?: boolean) => (animated ? Animated.Text : Text) as typeof Animated.Text;

/** Only for opacities and transforms, because the native driver can't animate sizes. Browsers have no native driver. */
export const useNativeDriver = Platform.OS !== 'web';

/**
 * In a browser, growing boxes in a column get equal heights, even if the content of one is higher. With this style a
 * box is at least as high as its content.
 */
export const keepContentHeight: ViewStyle | null = Platform.OS === 'web' ? { minHeight: 'auto' } : null;

/** In a browser, a growing box in a column ignores its `height` but not its `minHeight`, so this sets both. */
export function keepHeight(style: StyleProp<ViewStyle>): StyleProp<ViewStyle> {
  if (Platform.OS !== 'web') {
    return style;
  }
  const { height } = StyleSheet.flatten(style);
  return typeof height === 'number' ? [style, { minHeight: height }] : style;
}
