import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Palette, Size } from '../design/tokens';

export type PinnedFooterProps = {
  /** How the footer is set off from the content. */
  edge?: 'shadow' | 'line';
  /** The content ends above the footer, and doesn't scroll beneath it. */
  isBelow?: boolean;
  /** Style of the row of buttons, for other paddings. The safe area at the bottom is added to them. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
  testID?: string;
};

/** The space to leave free at the end of the content, so that a footer with the default paddings doesn't cover it. */
export const PINNED_FOOTER_HEIGHT = Size.ButtonHeight.Base + 2 * Size.Padding.Tiny + Size.SafeArea.Bottom;

/**
 * A white bar at the bottom of the screen with a row of buttons. It has to be the last child of the scene:
 * `<PinnedFooter><Button primaryColor text={…} onPress={…} /></PinnedFooter>`.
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
  // Not `elevation`, because Android casts that shadow downwards, off the screen.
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
