import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppConfig } from '../../../config/AppConfig';
import { Body } from '../../../design/Body';
import { keyPressProps } from '../../../design/base/keyPressProps';
import { Icon, type IconName } from '../../../design/Icon';
import { Touchable } from '../../../design/Touchable';
import { Palette, Size } from '../../../design/tokens';
import { uiConstants } from '../../../design/uiConstants';

/** Lays choices out two to a row. A `wide` choice has a row of its own. */
export const Choices = ({ children }: { children: ReactNode }) => <View style={styles.grid}>{children}</View>;

export type ChoiceProps = {
  text: string;
  icon?: IconName;
  isChosen: boolean;
  onPress: () => void;
  /** The rounded look of the page for sits, or the square one of the page for sitters. */
  look?: keyof typeof LOOKS;
  wide?: boolean;
  testID?: string;
};

/**
 * A checkbox that looks like a button. It doesn't use `Button`, because screen readers must announce whether the choice is
 * made, and because `Button` ignores the second of two quick presses.
 */
export function Choice({ text, icon, isChosen, onPress, look = 'tinted', wide, testID }: ChoiceProps) {
  const { color, ...box } = LOOKS[look][isChosen ? 'chosen' : 'plain'];
  return (
    <Touchable
      activeOpacity={uiConstants.OPACITY_SMALL}
      aria-checked={isChosen}
      aria-label={text}
      onPress={onPress}
      {...keyPressProps(' ', onPress)}
      accessibilityRole="checkbox"
      style={[styles.choice, box, wide && styles.wide, { paddingHorizontal: INSET - box.borderWidth }]}
      testID={testID}
    >
      <Icon name={icon} color={color} />
      <Body bold color={color} lines={1} small={IS_NARROW} style={styles.text}>
        {text}
      </Body>
    </Touchable>
  );
}

const { Primary, Utility } = Palette;
const WHITE = Utility.White.color();
const GAP = Size.Padding.Small;
const WIDTH = (AppConfig.window.width - 2 * Size.Padding.Base - GAP) / 2;
/** Reduces the text's size, because "Small pets" must fit beside its icon. */
const IS_NARROW = WIDTH < 145;
const INSET = IS_NARROW ? Size.Padding.Tiny : Size.Padding[1.5];

const paint = (color: string, backgroundColor: string, borderColor: string) => ({
  color,
  backgroundColor,
  borderColor,
  borderWidth: 1,
});
const rounded = { borderRadius: uiConstants.BORDER_RADIUS };

const LOOKS = {
  tinted: {
    plain: { ...paint(Utility.Grey.color(900), WHITE, Utility.Grey.color(300)), ...rounded },
    chosen: { ...paint(Primary.color(), Primary.color(100), Primary.color()), ...rounded, borderWidth: 2 },
  },
  filled: {
    plain: paint(Utility.Grey.color(), WHITE, Utility.Grey.color()),
    chosen: paint(WHITE, Primary.color(), Primary.color()),
  },
};

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: GAP },
  choice: {
    width: WIDTH,
    height: Size.ButtonHeight.Base,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: Size.Padding.Tiny,
  },
  wide: { width: '100%' },
  text: { flexShrink: 1 },
});
