import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { Palette } from '../../design/tokens';
import { uiConstants } from '../../design/uiConstants';
import { CARD_WIDTH } from './shared/cardGeometry';

type CardFrameProps = {
  /**
   * Called when the card is pressed. Screen readers and keyboards can't reach this press area, so a button inside the card must
   * call the same function.
   */
  onPress?: () => void;
  pressedOpacity?: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  children: ReactNode;
};

/**
 * The white box of a card. It isn't an accessible button, because that would hide the buttons inside it from screen
 * readers.
 */
export function CardFrame(props: CardFrameProps) {
  const { onPress, pressedOpacity = uiConstants.OPACITY_TINY, style, testID, children } = props;
  const box = { style: [styles.card, style], testID, children };
  if (!onPress) return <View {...box} />;
  return (
    <TouchableOpacity
      {...box}
      accessible={false}
      activeOpacity={pressedOpacity}
      focusable={false}
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({
  card: {
    width: CARD_WIDTH,
    overflow: 'hidden',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Palette.Utility.Grey.color(200),
    backgroundColor: Palette.Utility.White.color(),
  },
});
