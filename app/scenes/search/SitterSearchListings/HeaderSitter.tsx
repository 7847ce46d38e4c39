import { Animated, StyleSheet, View } from 'react-native';
import { inertProps } from '../../../design/base/inertProps';
import { IconButton } from '../../../design/IconButton';
import { interpolateOffset } from '../../../design/scrolling/scrolling';
import { Title } from '../../../design/Title';
import { Palette, Size } from '../../../design/tokens';
import { uiConstants } from '../../../design/uiConstants';
import { useScrolledTo } from '../../../hooks/useCollapse';
import { DEFAULT_SEARCH_TYPE } from '../../../model/search/searchTypes';
import { texts } from '../../../texts/texts';
import { HeaderButton, type SaveButton } from '../HeaderButton';
import { useMainSearch } from '../results/useMainSearch';
import { SearchBox } from '../shared/SearchBox';

const { Tiny, Small, Base } = Size.Padding;
const { Grey, White } = Palette.Utility;

export const SITTER_HEADER_HEIGHT_NO_SAFEAREA = 2 * Size.InputHeight.Base + 3 * Base + Tiny;
export const SITTER_HEADER_HEIGHT = Size.SafeArea.Top + SITTER_HEADER_HEIGHT_NO_SAFEAREA;
const SITTER_HEADER_SMALL_HEIGHT = Size.SafeArea.Top + Size.InputHeight.Base + Base;

/** Between the first and the last of these scroll offsets, the bar slides down over the list. */
const BAR_OFFSETS = [80, 120, 160];
const BAR_SHIFTS = [-SITTER_HEADER_SMALL_HEIGHT - 80, -120, 0];

/**
 * Whether the list has scrolled far enough for the bar. From then on, screen readers find the search box of the bar, and no
 * longer that of the full header: they would otherwise find both, even while one is scrolled out of sight.
 */
const useIsBarNear = (scrollY: Animated.Value) => useScrolledTo(scrollY, BAR_OFFSETS[0]);

type HeaderProps = {
  scrollY: Animated.Value;
  mapAreaActive: boolean;
  onReset: () => void;
  saveButton: SaveButton;
};

/** Scrolls away with the list, and fades. If a place is chosen, it is only an empty space behind the bar. */
export function FullHeader({
  onSavedSearchPress,
  ...props
}: HeaderProps & { onSavedSearchPress: () => void }) {
  const { placeName } = useMainSearch();
  const hasBar = useIsBarNear(props.scrollY);
  if (placeName) return <View style={styles.behindBar} />;

  const opacity = interpolateOffset(props.scrollY, [0, SITTER_HEADER_HEIGHT / 2], [1, 0]);
  return (
    <Animated.View style={[styles.full, { opacity }]}>
      <IconButton
        secondary
        grey
        noBorder
        square
        right
        icon="saved-search"
        iconSize={Size.Icon.Base}
        onPress={onSavedSearchPress}
        style={styles.savedSearches}
        testLabel={texts.title.yourSavedSearches}
      />
      <Title standard darkGrey style={styles.title}>
        {texts.title.findAHouseSit.toUpperCase()}
      </Title>
      <View {...inertProps(hasBar)}>
        <SearchRow {...props} form="full" />
      </View>
    </Animated.View>
  );
}

/** Floats over the list: always if a place is chosen, otherwise once the full header has been scrolled away. */
export function CollapsedBar(props: HeaderProps) {
  const { placeName } = useMainSearch();
  const isNear = useIsBarNear(props.scrollY);
  if (!placeName && !isNear) return null;

  const translateY = interpolateOffset(props.scrollY, BAR_OFFSETS, placeName ? [0, 0, 0] : BAR_SHIFTS);
  return (
    <Animated.View style={[styles.bar, { transform: [{ translateY }] }]}>
      <SearchRow {...props} form="bar" />
    </Animated.View>
  );
}

const FORMS = {
  full: { icon: 'search', color: Grey.color(), emptyText: texts.placeholder.searchHeader },
  bar: { icon: 'chevronLeft', color: Grey.color(900), emptyText: texts.title.anywhere },
} as const;

function SearchRow({ form, mapAreaActive, onReset, saveButton }: HeaderProps & { form: keyof typeof FORMS }) {
  const { placeName, canBeSaved } = useMainSearch();
  const { icon, color, emptyText } = FORMS[form];
  return (
    <View style={styles.row}>
      <SearchBox
        icon={icon}
        iconColor={color}
        iconLabel={texts.button.resetSearch}
        onIconPress={onReset}
        opens={{ selectedTab: 'listings', searchType: DEFAULT_SEARCH_TYPE }}
        style={[styles.box, form === 'full' && styles.filled]}
        text={placeName || (mapAreaActive ? texts.title.mapArea : emptyText)}
        textColor={color}
      />
      {canBeSaved && <HeaderButton {...saveButton} style={styles.save} text={texts.button.save} />}
    </View>
  );
}

const styles = StyleSheet.create({
  full: {
    minHeight: SITTER_HEADER_HEIGHT,
    paddingTop: Size.SafeArea.Top + Tiny / 2,
    paddingHorizontal: Base,
    paddingBottom: Base,
  },
  savedSearches: { alignSelf: 'flex-end' },
  title: { marginBottom: Small },
  behindBar: { height: SITTER_HEADER_SMALL_HEIGHT },
  bar: {
    height: SITTER_HEADER_SMALL_HEIGHT,
    // Without an inset the box would touch the screen's edge.
    paddingTop: Math.max(Size.SafeArea.Top, Base / 2),
    paddingHorizontal: Base,
    backgroundColor: White.color(),
  },
  row: { flexDirection: 'row' },
  box: { flex: 1, height: Size.InputHeight.Base },
  filled: { borderWidth: 0, borderRadius: uiConstants.BORDER_RADIUS, backgroundColor: Grey.color(100) },
  save: { marginRight: -Small },
});
