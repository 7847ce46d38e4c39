import { type ReactNode, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { inertProps } from '../../../design/base/inertProps';
import { useTestID } from '../../../design/base/useTestID';
import { Screen } from '../../../design/Screen';
import { Palette } from '../../../design/tokens';
import { Carousel, type CarouselHandle } from '../../../widgets/Carousel';
import { HorizontalTabBar } from '../../../widgets/HorizontalTabBar';
import type { NavigationHeaderOwnProps } from '../../../widgets/NavigationHeader';
import { createHeader } from './createHeader';
import { type ListItem, Section, type SectionHandle, type SectionsProps, type Tab } from './Section';
import { HEADER_MAX_HEIGHT, HEADER_MID_HEIGHT, HEADER_MIN_HEIGHT } from './scrollRules';
import { TabberHeader } from './TabberHeader';

export type TabberProps<Id, Item> = SectionsProps<Id, Item> & {
  tabs: readonly Tab<Id>[];
  /** The items of the list sections, by the position of their tab. */
  data?: readonly (readonly Item[])[];
  /** Rendered over the pages. */
  renderFooter?: (activeTab: number) => ReactNode;
  /** Visible while the header is higher than its middle height. */
  PageHeaderView?: ReactNode;
  navigationHeaderProps?: NavigationHeaderOwnProps;
  activeTabColour?: string;
  /** The three heights are read only once, at the first render. */
  headerMinHeight?: number;
  headerMidHeight?: number;
  headerMaxHeight?: number;
  /** If set, neither a swipe nor a press changes the tab. */
  disabled?: boolean;
  onTabChange?: (index: number) => void;
  testID?: string;
};

/**
 * Pages side by side below a bar of tabs. The header collapses while a page is scrolled down, and expands when the tab
 * changes.
 */
export function Tabber<Id extends string, Item extends ListItem = ListItem>(props: TabberProps<Id, Item>) {
  const { tabs, disabled, activeTabColour = Palette.Primary.color() } = props;
  const testID = useTestID('Tabber', props.testID);
  const pager = useRef<CarouselHandle>(null);
  const [sections] = useState(() => new Map<string, SectionHandle | null>());
  const [animatedPage] = useState(() => new Animated.Value(0));
  const [header] = useState(() =>
    createHeader({
      min: props.headerMinHeight || HEADER_MIN_HEIGHT,
      mid: props.headerMidHeight || HEADER_MID_HEIGHT,
      max: props.headerMaxHeight || HEADER_MAX_HEIGHT,
    }),
  );
  const [chosen, setChosen] = useState({ index: 0, tabCount: tabs.length });
  const activeTab = chosen.tabCount === tabs.length ? chosen.index : 0;

  function choose(index: number) {
    setChosen({ index, tabCount: tabs.length });
    props.onTabChange?.(index);
  }

  function onTabBarPress(id: string, index: number) {
    if (disabled) return;
    pager.current?.scrollToPage(index);
    choose(index);
    header.expand();
    sections.get(id)?.scrollToTop();
  }

  const tabBar = (
    <HorizontalTabBar
      tabs={tabs}
      activeTabColour={activeTabColour}
      animatedPage={animatedPage}
      currentPage={activeTab}
      onTabBarPress={onTabBarPress}
    />
  );

  const renderPage = ({ item: tab, index }: { item: Tab<Id>; index: number }) => (
    <View {...inertProps(index !== activeTab)} style={styles.page}>
      <Section
        {...props}
        ref={(section) => void sections.set(tab.id, section)}
        header={header}
        items={props.data?.[index]}
        tab={tab}
      />
    </View>
  );

  return (
    <Screen testID={testID()}>
      <TabberHeader
        header={header}
        navigationHeaderProps={props.navigationHeaderProps}
        pageHeader={props.PageHeaderView}
        tabBar={tabBar}
      />
      <Carousel
        ref={pager}
        fill
        animatedPage={animatedPage}
        data={tabs}
        keyExtractor={({ id }, position) => `${id}-${position}`}
        onSwipeEnd={(page) => page !== activeTab && choose(page)}
        onSwipeStart={header.expand}
        renderItem={renderPage}
        scrollEnabled={!disabled}
      />
      {props.renderFooter?.(activeTab)}
    </Screen>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
