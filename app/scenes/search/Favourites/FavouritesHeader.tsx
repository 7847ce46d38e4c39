import { Animated, StyleSheet, View } from 'react-native';
import { Title } from '../../../design/Title';
import { Palette, Size } from '../../../design/tokens';
import { useCollapse } from '../../../hooks/useCollapse';
import { texts } from '../../../texts/texts';
import { HorizontalTabBar } from '../../../widgets/HorizontalTabBar';
import { NavigationHeaderView } from '../../../widgets/NavigationHeader';
import type { FavouritesTab } from './tabs';

const TAB_HEIGHT = 60;
const TITLE_HEIGHT = 52;
const TITLE_HEIGHT_WITHOUT_TAB = 60;
const TABS_FINAL_Y = Size.TopNavigation.TotalHeight;
const TABS_INITIAL_Y = TABS_FINAL_Y + TITLE_HEIGHT;

/** Ranges of scroll offsets. */
const LARGE_TITLE_FADES_OUT = [TITLE_HEIGHT, TITLE_HEIGHT + 40] as const;
const SMALL_TITLE_FADES_IN = [TITLE_HEIGHT, 2 * TITLE_HEIGHT] as const;

export const headerHeight = (tabs: readonly FavouritesTab[]) =>
  TABS_INITIAL_Y + (tabs.length > 1 ? TAB_HEIGHT : 0);

type Props = {
  tabs: readonly FavouritesTab[];
  selectedTab: FavouritesTab;
  scrollY: Animated.Value;
  onTabPress: (tab: FavouritesTab) => void;
  onFiltersPress?: () => void;
};

const { Grey, White } = Palette.Utility;

/** Floats over the list. When the list is scrolled, the title moves into the navigation bar and the tabs dock below it. */
export function FavouritesHeader({ tabs, selectedTab, scrollY, onTabPress, onFiltersPress }: Props) {
  const { interpolate, interpolateNative } = useCollapse(TABS_INITIAL_Y, TABS_FINAL_Y, scrollY);
  const hasTabs = tabs.length > 1;
  const leaving = {
    opacity: interpolateNative(1, 0, LARGE_TITLE_FADES_OUT),
    transform: [{ translateY: interpolateNative(0, -20, LARGE_TITLE_FADES_OUT) }],
  };
  return (
    <>
      <View style={styles.bar}>
        <NavigationHeaderView
          grey
          borderOpacity={hasTabs ? 0 : null}
          borderThreshold={SMALL_TITLE_FADES_IN}
          rightIcons={
            onFiltersPress && [
              { name: 'filters', label: texts.button.filters, style: styles.icon, action: onFiltersPress },
            ]
          }
          scrollY={scrollY}
          title={texts.title.favourites}
          titleThreshold={SMALL_TITLE_FADES_IN}
        />
      </View>
      {hasTabs && (
        <Animated.View
          style={[
            styles.band,
            styles.line,
            styles.tabs,
            { top: interpolate<number>(TABS_INITIAL_Y, TABS_FINAL_Y, LARGE_TITLE_FADES_OUT) },
          ]}
        >
          <HorizontalTabBar
            activeIndicatorFullWidth
            activeTabBold={false}
            activeTabColour={Palette.Primary.color()}
            currentPage={tabs.indexOf(selectedTab)}
            onTabBarPress={(_, index) => onTabPress(tabs[index])}
            tabs={tabs.map((id) => ({ id, text: texts.scene.favourites.tabs[id] }))}
            tabsTextBold={false}
            tabsTextColor={Grey.color()}
          />
        </Animated.View>
      )}
      <Animated.View
        aria-hidden
        style={[styles.band, styles.title, !hasTabs && [styles.line, styles.titleAlone], leaving]}
      >
        <Title standard darkPrimaryColor lines={1}>
          {texts.title.favourites.toUpperCase()}
        </Title>
      </Animated.View>
    </>
  );
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', zIndex: 2, left: 0, right: 0 },
  icon: { color: Grey.color() },
  band: { position: 'absolute', zIndex: 1, left: 0, right: 0, backgroundColor: White.color() },
  line: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: Grey.color(200) },
  title: {
    top: TABS_FINAL_Y,
    height: TITLE_HEIGHT,
    paddingHorizontal: Size.Padding.Base,
    pointerEvents: 'none',
  },
  titleAlone: { height: TITLE_HEIGHT_WITHOUT_TAB },
  /** The tab bar itself is slightly higher. Its top is cut off. */
  tabs: { height: TAB_HEIGHT, justifyContent: 'flex-end', overflow: 'hidden' },
});
