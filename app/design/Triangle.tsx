import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { type BackgroundColorProps, backgroundStylePropToColor } from './theme/colorProps';
import { uiConstants } from './uiConstants';

/**
 * A triangle is made of the borders of an empty box. Each row names the border that is visible, then the widths of the
 * top, right, bottom and left border as shares of the triangle's size.
 */
const BORDERS = {
  up: ['borderBottomColor', 0, 0.5, 1, 0.5],
  right: ['borderLeftColor', 0.5, 0, 0.5, 1],
  down: ['borderTopColor', 1, 0.5, 0, 0.5],
  left: ['borderRightColor', 0.5, 1, 0.5, 0],
  'up-left': ['borderTopColor', 1, 1, 0, 0],
  'up-right': ['borderRightColor', 0, 1, 1, 0],
  'down-left': ['borderLeftColor', 1, 0, 0, 1],
  'down-right': ['borderBottomColor', 0, 0, 1, 1],
} as const;

export type TriangleProps = BackgroundColorProps & {
  direction?: keyof typeof BORDERS;
  width?: number;
  height?: number;
  /** Wins over the colour flags. */
  color?: string;
  style?: StyleProp<ViewStyle>;
};

/** A solid triangle: `<Triangle primaryColor direction="left" width={10} height={16} />` */
export function Triangle({ direction = 'up', width = 0, height = 0, color, style, ...flags }: TriangleProps) {
  const [shown, top, right, bottom, left] = BORDERS[direction];
  const borders = {
    borderTopWidth: top * height,
    borderRightWidth: right * width,
    borderBottomWidth: bottom * height,
    borderLeftWidth: left * width,
    [shown]: color ?? backgroundStylePropToColor(flags) ?? uiConstants.TRANSPARENT,
  };
  return <View style={[styles.box, borders, style]} />;
}

const styles = StyleSheet.create({ box: { width: 0, height: 0, borderColor: uiConstants.TRANSPARENT } });
