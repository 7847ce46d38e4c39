/*
 * Draws a small label over the left edge of a timeline, with an opacity that its parent animates.
 */
import { Animated, StyleSheet } from 'react-native';
import { Palette, Size } from '../../../design/tokens';
import { texts } from '../../../texts/texts';
import { Label } from '../../../widgets/Label';

/** Marks the page of a sit about which the member still has to write. */
export function RequestTag({ opacity }: { opacity: Animated.Value }) {
  return (
    <Animated.View style={[styles.tag, { opacity }]}>
      <Label center>{texts.label.request.toUpperCase()}</Label>
    </Animated.View>
  );
}

/**
 * The tag sits at 98 or at the height of the top navigation, whichever is larger. Touches pass
 * through it to the page.
 */
const styles = StyleSheet.create({
  tag: {
    position: 'absolute',
    top: Math.max(98, Size.TopNavigation.TotalHeight),
    left: 0,
    height: 20,
    justifyContent: 'center',
    paddingHorizontal: Size.Padding.Tiny,
    backgroundColor: Palette.Accent.color(),
    pointerEvents: 'none',
  },
});
