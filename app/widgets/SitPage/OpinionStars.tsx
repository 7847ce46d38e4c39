/*
 * Shows a score above a centred caption and makes the whole block one button. The rating and its
 * kind go to `Score` unchanged, while a press passes through `useGuardedPress` before it reaches
 * the caller's `onPress`.
 */
import { StyleSheet } from 'react-native';
import { Body } from '../../design/Body';
import { Touchable } from '../../design/Touchable';
import { Size } from '../../design/tokens';
import { uiConstants } from '../../design/uiConstants';
import { useGuardedPress } from '../../hooks/useGuardedPress';
import { type OpinionKind, Score } from '../StarRating';

type Props = {
  kind: OpinionKind;
  /**
   * May be absent or null: nothing here replaces it with a default, so `Score` receives it as it
   * is.
   */
  rating?: number | null;
  caption: string;
  onPress: () => void;
  testID?: string;
};

/** The score of the owner's review or of the sitter's feedback. A press opens the whole text. */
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
