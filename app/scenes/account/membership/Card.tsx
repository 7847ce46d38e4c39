import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Palette, Size } from '../../../design/tokens';

type Props = { color: string; style?: StyleProp<ViewStyle>; children: ReactNode };

/** A framed box with a coloured bar on the left. `style` applies to the content beside the bar. */
export const Card = ({ color, style, children }: Props) => (
  <View style={styles.frame}>
    <View style={[styles.bar, { backgroundColor: color }]} />
    <View style={[styles.content, style]}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  frame: {
    flexDirection: 'row',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Palette.Utility.Grey.color(200),
  },
  bar: { width: Size.Padding.Tiny },
  content: { flex: 1, justifyContent: 'center', padding: Size.Padding.Small },
});
