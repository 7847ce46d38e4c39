import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

/** The flags name directions on the screen, the same in a row as in a column. */
export type DirectionProps = {
  right?: boolean;
  left?: boolean;
  center?: boolean;
  space?: boolean;
  spaceAround?: boolean;
  top?: boolean;
  bottom?: boolean;
  middle?: boolean;
  flex?: boolean;
  wrap?: boolean;
  /** Applied first, so that the flags win. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

export const mainAxisStyles = StyleSheet.create({
  start: { justifyContent: 'flex-start' },
  center: { justifyContent: 'center' },
  end: { justifyContent: 'flex-end' },
  space: { justifyContent: 'space-between' },
  spaceAround: { justifyContent: 'space-around' },
});

export const crossAxisStyles = StyleSheet.create({
  start: { alignItems: 'flex-start' },
  center: { alignItems: 'center' },
  end: { alignItems: 'flex-end' },
});

export const boxStyles = StyleSheet.create({
  flex: { flex: 1 },
  wrap: { flexWrap: 'wrap' },
  row: { flexDirection: 'row' },
  column: { flexDirection: 'column' },
});
