import { StyleSheet } from 'react-native';
import { Body } from '../../design/Body';
import { Touchable } from '../../design/Touchable';
import { Palette, Size } from '../../design/tokens';
import { uiConstants } from '../../design/uiConstants';
import { useGuardedPress } from '../../hooks/useGuardedPress';
import { StarRating } from '../StarRating';

const LOOKS = {
  review: { icon: 'review', outline: 'review-outline', color: Palette.Quaternary.color() },
  feedback: { icon: 'feedback', outline: 'feedback-outline', color: Palette.Primary.color() },
} as const;

type Props = {
  kind: keyof typeof LOOKS;
  rating?: number | null;
  caption: string;
  onPress: () => void;
  testID?: string;
};

/** The owner's review or the sitter's feedback in short; a press opens it. */
export function OpinionStars({ kind, rating, caption, onPress, testID }: Props) {
  const { icon, outline, color } = LOOKS[kind];
  const open = useGuardedPress(onPress);
  return (
    <Touchable
      accessibilityRole="button"
      activeOpacity={uiConstants.OPACITY}
      onPress={open}
      style={styles.block}
      testID={testID}
    >
      <StarRating
        interItemSpacing={Size.Padding[0.5]}
        rating={rating}
        selectIcon={icon}
        selectIconColor={color}
        unSelectIcon={outline}
        unSelectIconColor={color}
      />
      <Body center darkGrey>
        {caption}
      </Body>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: Size.Padding.Tiny, paddingVertical: Size.Padding[1.5] },
});
