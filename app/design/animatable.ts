import { Animated, Platform, Text, type TextProps, View, type ViewProps } from 'react-native';

/** Styles that may hold animated values; these move only on a widget drawn with `animated`. */
export type BoxStyle = Animated.AnimatedProps<ViewProps>['style'];
export type LabelStyle = Animated.AnimatedProps<TextProps>['style'];

export const boxElement = (animated?: boolean) => (animated ? Animated.View : View) as typeof Animated.View;
export const textElement = (animated?: boolean) => (animated ? Animated.Text : Text) as typeof Animated.Text;

/** For opacities and transforms: sizes can't be animated apart from the scripts. */
export const useNativeDriver = Platform.OS !== 'web';
