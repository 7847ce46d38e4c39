import { type Animated, StyleSheet, View } from 'react-native';
import { Title } from '../design/Title';
import { Font, Size } from '../design/tokens';
import { useCollapse } from '../hooks/useCollapse';
import { NavigationHeaderView } from './NavigationHeader';

export const TITLE_HEADER_HEIGHT = 160;
const HEADER_MIN_SIZE = Size.TopNavigation.TotalHeight;
const LINE_HEIGHT = 28;
/** Limited, because below a deep notch the title would extend beyond the header. */
const LARGE_TOP = Math.min(HEADER_MIN_SIZE + Size.Padding.Big, TITLE_HEADER_HEIGHT - LINE_HEIGHT);
const SMALL_TOP = Size.SafeArea.Top + (Size.TopNavigation.Height - LINE_HEIGHT) / 2;

type Props = {
  title: string;
  /** Set by the scroll container. */
  scrollY?: Animated.Value;
};

/**
 * A header with a large title that shrinks into the bar while the content scrolls.
 *
 *     <FlatListWithHeaderView headerMaxSize={TITLE_HEADER_HEIGHT} data={sits} renderItem={renderSit}>
 *       <CollapsingTitleHeader title={texts.title.yourPastSits} />
 *     </FlatListWithHeaderView>
 */
export function CollapsingTitleHeader({ title, scrollY }: Props) {
  const { distance, interpolate, height, background } = useCollapse(
    TITLE_HEADER_HEIGHT,
    HEADER_MIN_SIZE,
    scrollY,
  );
  const shrinking = {
    top: interpolate(LARGE_TOP, SMALL_TOP),
    fontSize: interpolate(Font.Title.size(), Font.Body.size()),
  };
  return (
    <NavigationHeaderView
      grey
      borderThreshold={[distance - 30, distance]}
      scrollY={scrollY}
      style={[styles.header, { height, backgroundColor: background }]}
    >
      <View style={styles.bar} />
      <View style={styles.titleArea}>
        <Title animated center darkGrey lines={1} style={[styles.title, shrinking]}>
          {title}
        </Title>
      </View>
    </NavigationHeaderView>
  );
}

const styles = StyleSheet.create({
  // A drag that begins on the title has to scroll the list. Only the bar keeps presses from the rows under it.
  header: { pointerEvents: 'box-none' },
  bar: { height: HEADER_MIN_SIZE },
  titleArea: { ...StyleSheet.absoluteFill, paddingHorizontal: 2 * Size.Icon.Base, pointerEvents: 'none' },
  title: { lineHeight: LINE_HEIGHT },
});
