import { useRef, useState } from 'react';
import { Animated, ScrollView, View } from 'react-native';
import { AppConfig } from '../../../app/config/AppConfig';
import { Body } from '../../../app/design/Body';
import { Palette, Size } from '../../../app/design/tokens';
import { HorizontalTabBar, type HorizontalTabBarProps } from '../../../app/widgets/HorizontalTabBar';
import type { Examples } from './types';

const tabsOf = (...texts: string[]) => texts.map((text) => ({ id: text, text }));
const few = tabsOf('Sits', 'Sitters', 'Saved');
const many = tabsOf('About', 'The home and its garden', 'Pets', 'Responsibilities', 'Location', 'Reviews');

function TabBar({ page = 0, ...props }: Partial<HorizontalTabBarProps> & { page?: number }) {
  const [currentPage, setCurrentPage] = useState(page);
  return (
    <HorizontalTabBar
      activeTabColour={Palette.Primary.color()}
      currentPage={currentPage}
      onTabBarPress={(_, index) => setCurrentPage(index)}
      tabs={few}
      {...props}
    />
  );
}

/** The bar follows the pager while it is dragged. */
function Pager() {
  const { width } = AppConfig.window;
  const [animatedPage] = useState(() => new Animated.Value(0));
  const [page, setPage] = useState(0);
  const pager = useRef<ScrollView>(null);
  return (
    <View>
      <TabBar
        animatedPage={animatedPage}
        currentPage={page}
        tabs={many}
        onTabBarPress={(_, index) => pager.current?.scrollTo({ x: index * width })}
      />
      <ScrollView
        ref={pager}
        horizontal
        onScroll={({ nativeEvent }) => {
          const value = nativeEvent.contentOffset.x / width;
          animatedPage.setValue(value);
          setPage(Math.round(value));
        }}
        pagingEnabled
        scrollEventThrottle={1}
        testID="pager"
      >
        {many.map(({ id }) => (
          <View key={id} style={{ width, padding: Size.Padding.Base }}>
            <Body darkGrey>{id}</Body>
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

export const tabBars: Examples = {
  'sharing the width': <TabBar fullWidth />,
  'the active tab underlined in full': <TabBar fullWidth activeTabColourFullWidth page={1} />,
  'wider than the window': <TabBar tabs={many} page={3} />,
  'only the active tab bold, indicator as wide as the tab': (
    <TabBar
      activeIndicatorFullWidth
      tabs={many}
      tabsTextBold={false}
      tabsTextColor={Palette.Utility.Grey.color()}
      page={2}
    />
  ),
  'following a pager': <Pager />,
  'one tab': <TabBar tabs={tabsOf('Sits')} />,
  'with more than text': (
    <TabBar
      fullWidth
      tabs={few.map((tab) => ({
        ...tab,
        tabExtraView: (
          <Body small grey>
            12
          </Body>
        ),
      }))}
    />
  ),
};
