import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Palette, Size } from '../design/tokens';

export type PinnedFooterProps = {
  /** What sets it off from the content. */
  edge?: 'shadow' | 'line';
  /** The content ends above it, in place of going on beneath it. */
  isBelow?: boolean;
  /** Laid over the row of buttons, for other paddings; the bottom inset comes on top of them. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
  testID?: string;
};

/** The room to leave at the end of the content, so that it can scroll clear of a footer with the usual paddings. */
export const PINNED_FOOTER_HEIGHT = Size.ButtonHeight.Base + 2 * Size.Padding.Tiny + Size.SafeArea.Bottom;

/**
 * A white bar over the bottom of the screen, whose buttons stand in a row above the bottom inset. It is the last child
 * of the scene: `<PinnedFooter><Button primaryColor text={…} onPress={…} /></PinnedFooter>`.
 */
export function PinnedFooter({ edge = 'shadow', isBelow, style, children, testID }: PinnedFooterProps) {
  return (
    <View style={[styles.bar, styles[edge], isBelow && styles.below]} testID={testID}>
      <View style={[styles.row, style]}>{children}</View>
    </View>
  );
}

const { White, Grey } = Palette.Utility;

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    zIndex: 1,
    left: 0,
    right: 0,
    bottom: 0,
    paddingBottom: Size.SafeArea.Bottom,
    backgroundColor: White.color(),
  },
  below: { position: 'relative' },
  // Not `elevation`, which Android casts downwards, off the screen.
  shadow: { boxShadow: '0 0 8px rgba(0, 0, 0, 0.2)' },
  line: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: Grey.color(300) },
  row: {
    flexDirection: 'row',
    justifyContent: 'center',
    alignItems: 'center',
    gap: Size.Padding.Small,
    paddingHorizontal: Size.Padding.Base,
    paddingVertical: Size.Padding.Tiny,
  },
});
