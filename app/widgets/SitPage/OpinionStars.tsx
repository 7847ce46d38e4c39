import { StyleSheet } from 'react-native';
import { Body } from '../../design/Body';
import { Touchable } from '../../design/Touchable';
import { Size } from '../../design/tokens';
import { uiConstants } from '../../design/uiConstants';
import { useGuardedPress } from '../../hooks/useGuardedPress';
import { type OpinionKind, Score } from '../StarRating';

type Props = {
  kind: OpinionKind;
  rating?: number | null;
  caption: string;
  onPress: () => void;
  testID?: string;
};

/** The owner's review or the sitter's feedback in short; a press opens it. */
export function OpinionStars({ kind, rating, caption, onPress, testID }: Props) {
  const open = useGuardedPress(onPress);
  return (
    <Touchable
      accessibilityRole="button"
      activeOpacity={uiConstants.OPACITY}
      onPress={open}
      style={styles.block}
      testID={testID}
    >
      <Score kind={kind} rating={rating} starSize={Size.Icon.Base} />
      <Body center darkGrey>
        {caption}
      </Body>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: Size.Padding.Tiny, paddingVertical: Size.Padding[1.5] },
});
