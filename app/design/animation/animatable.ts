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

/** Styles that may hold animated values; these move only on a widget drawn with `animated`. */
export type BoxStyle = Animated.AnimatedProps<ViewProps>['style'];
export type LabelStyle = Animated.AnimatedProps<TextProps>['style'];

export const boxElement = (animated?: boolean) => (animated ? Animated.View : View) as typeof Animated.View;
export const textElement = (animated?: boolean) => (animated ? Animated.Text : Text) as typeof Animated.Text;

/** For opacities and transforms; browsers have no such driver, and sizes can't be moved by it. */
export const useNativeDriver = Platform.OS !== 'web';

/** A browser gives the growing boxes of a column equal heights, even where that cuts into what one holds. */
export const keepContentHeight: ViewStyle | null = Platform.OS === 'web' ? { minHeight: 'auto' } : null;

/** In a browser a growing box in a column ignores its own height, but not a least height. */
export function keepHeight(style: StyleProp<ViewStyle>): StyleProp<ViewStyle> {
  if (Platform.OS !== 'web') {
    return style;
  }
  const { height } = StyleSheet.flatten(style);
  return typeof height === 'number' ? [style, { minHeight: height }] : style;
}
