import { useEffect, useState } from 'react';
import { Animated, View } from 'react-native';
import { Body } from '../../../app/design/Body';
import { Spacer } from '../../../app/design/Spacer';
import { Palette, Size } from '../../../app/design/tokens';
import { InStore } from '../../../app/testing/InStore';
import { FlatListWithHeaderView, styles } from '../../../app/widgets/FlatListWithHeaderView';
import type { FlatListWithHeaderProps } from '../../../app/widgets/FlatListWithHeaderView/FlatListWithHeaderView';
import { NavigationHeaderView } from '../../../app/widgets/NavigationHeader';
import { NoData } from '../../../app/widgets/NoData';
import { long } from './texts';
import type { Examples } from './types';

const rows = Array.from({ length: 1000 }, (_, index) => index + 1);

function List(props: Partial<FlatListWithHeaderProps<number>>) {
  const [scrollY] = useState(() => new Animated.Value(0));
  const max = Size.TopNavigation.TotalHeight + 80;
  const height = scrollY.interpolate({
    inputRange: [0, 80],
    outputRange: [max, Size.TopNavigation.TotalHeight],
    extrapolate: 'clamp',
  });
  return (
    <InStore>
      <View style={{ height: 500 }}>
        <FlatListWithHeaderView
          data={rows}
          footerSize={48}
          headerMaxSize={max}
          headerMinSize={Size.TopNavigation.TotalHeight}
          keyExtractor={(row) => String(row)}
          renderItem={({ item }) => (
            <Spacer padding={16} testID="row">
              <Body darkGrey>{`${item}. ${item % 3 ? 'A row' : long}`}</Body>
            </Spacer>
          )}
          scrollY={scrollY}
          testID="list"
          {...props}
        >
          <NavigationHeaderView
            grey
            borderThreshold={[0, 80]}
            style={{ height: props.reversed ? max : height }}
            title="Past sits"
          />
        </FlatListWithHeaderView>
      </View>
    </InStore>
  );
}

const PAGE = 20;

/** The next page takes a second to arrive. */
function usePages() {
  const [count, setCount] = useState(PAGE);
  const [showFooterLoading, setLoading] = useState(false);
  useEffect(() => {
    if (!showFooterLoading) return;
    const arrival = setTimeout(() => {
      setCount((held) => held + PAGE);
      setLoading(false);
    }, 1000);
    return () => clearTimeout(arrival);
  }, [showFooterLoading]);
  return {
    data: rows.slice(0, count),
    showFooterLoading,
    scrolledToBottomThreshold: { index: count - 4 },
    onScrolledToBottom: () => setLoading(true),
  };
}

const PagedList = () => <List {...usePages()} />;

/** Follows a drag, as the pull to refresh of a conversation does. */
function Conversation() {
  const [drag, setDrag] = useState(0);
  const pages = usePages();
  return (
    <>
      <Body darkGrey>{`dragged by ${Math.round(drag)}`}</Body>
      <List
        animated
        animatedStyle={{ backgroundColor: Palette.Utility.Grey.color(100) }}
        bottomLoaderStyle={styles.reversed}
        onGestureEnded={() => setDrag(0)}
        onGestureEvent={({ nativeEvent }) => setDrag(nativeEvent.translationY)}
        renderItem={({ item }) => (
          <Spacer padding={16} style={styles.reversed}>
            <Body darkGrey>{`Message ${item}`}</Body>
          </Spacer>
        )}
        reversed
        {...pages}
      />
    </>
  );
}

export const lists: Examples = {
  '1,000 rows under a collapsing header': <List />,
  'page by page': <PagedList />,
  'next page loading': <List data={rows.slice(0, 2)} showFooterLoading />,
  'mirrored, as a conversation': <Conversation />,
  loading: <List isLoading />,
  'no results': <List data={[]} noData={<NoData text="No search results this time, sorry!" />} />,
};
